import { SettingsButton } from '../permissions/SettingsButton';
import { COLOR } from '../theme/standard';
import { StatusView } from './StatusView';

/**
 * Replaces the camera's preview if the user has denied access. If there is no camera, it doesn't mention the settings.
 */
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
