import { UnfitDevice } from '../../../access/components/states/deviceRequirements';

export function NotEncrypted() {
  return <UnfitDevice message="Your device does not support FileSystem Encryption." />;
}

export function NotMinApiLevel() {
  return <UnfitDevice message="Your device is not supported for the minimum Android mobile requirements." />;
}
