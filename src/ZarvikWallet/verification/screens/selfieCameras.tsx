import { FaceCamera } from '../components/camera/FaceCamera';

export function ZarvikWalletSelfieImageCamera() {
  return (
    <FaceCamera
      route="ZarvikWalletSelfieImageCamera"
      title="Take a selfie"
      screenLabel="Take a Selfie"
      firstPrompt="Position your face within the frame. Don't wear anything covering your face."
      wantsCloseUp
      sample={require('../assets/face.png')}
    />
  );
}

export function ZarvikWalletSelfieImageWithIDCamera() {
  return (
    <FaceCamera
      route="ZarvikWalletSelfieImageWithIDCamera"
      title="Take a selfie with ID"
      screenLabel="Take a selfie with ID"
      firstPrompt="Position your face within the frame."
      extraHeight={50}
      sample={require('../assets/face-with-id.png')}
    />
  );
}
