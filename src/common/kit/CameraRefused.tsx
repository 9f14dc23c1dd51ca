import { SettingsButton } from '../permissions/SettingsButton';
import { COLOR } from '../theme/standard';
import { StatusView } from './StatusView';

/** In the place of a preview whose camera isn't allowed. */
export function CameraRefused() {
  return (
    <StatusView
      picture={require('@/assets/images/NoCamera.png')}
      title="Camera Not Authorized"
      message="Please allow zarvik to access your camera in your phone's settings."
      style={{ backgroundColor: COLOR.WHITE }}
    >
      <SettingsButton />
    </StatusView>
  );
}
