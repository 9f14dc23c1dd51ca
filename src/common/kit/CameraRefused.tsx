import { SettingsButton } from '../permissions/SettingsButton';
import { COLOR } from '../theme/standard';
import { StatusView } from './StatusView';

/** In the place of a preview whose camera isn't allowed. Where there is no camera, the settings wouldn't help. */
export function CameraRefused({ hasCamera = true }) {
  return (
    <StatusView
      picture={require('@/assets/images/NoCamera.png')}
      title="Camera Not Authorized"
      message={hasCamera ? "Please allow zarvik to access your camera in your phone's settings." : undefined}
      style={{ backgroundColor: COLOR.WHITE }}
    >
      {hasCamera && <SettingsButton />}
    </StatusView>
  );
}
