import type { PermissionResponse } from 'expo';
import type { PermissionKind, PermissionStatus } from './types';

export type { PermissionKind, PermissionStatus } from './types';

type Answer = Pick<PermissionResponse, 'granted' | 'canAskAgain'> & { accessPrivileges?: 'all' | 'limited' | 'none' };

interface Asker {
  check: () => Promise<Answer>;
  request: () => Promise<Answer>;
}

const ASKERS: Record<PermissionKind, () => Promise<Asker>> = {
  camera: async () => {
    const { VisionCamera } = await import('react-native-vision-camera');
    const check = async () => {
      const status = VisionCamera.cameraPermissionStatus;
      return { granted: status === 'authorized', canAskAgain: status === 'not-determined' };
    };
    return { check, request: () => VisionCamera.requestCameraPermission().then(check) };
  },
  media: async () => {
    const media = await import('expo-media-library');
    return {
      check: () => media.getPermissionsAsync(false, ['photo']),
      request: () => media.requestPermissionsAsync(false, ['photo']),
    };
  },
  contacts: async () => {
    const contacts = await import('expo-contacts');
    return { check: contacts.getPermissionsAsync, request: contacts.requestPermissionsAsync };
  },
  location: async () => {
    const location = await import('expo-location');
    return { check: location.getForegroundPermissionsAsync, request: location.requestForegroundPermissionsAsync };
  },
};

export function checkPermission(kind: PermissionKind): Promise<PermissionStatus> {
  return ask(kind, 'check');
}

/** Shows the phone's own question where it is still possible, and gives the outcome. */
export function requestPermission(kind: PermissionKind): Promise<PermissionStatus> {
  return ask(kind, 'request');
}

async function ask(kind: PermissionKind, step: keyof Asker): Promise<PermissionStatus> {
  const asker = await ASKERS[kind]();
  return statusOf(await asker[step]());
}

function statusOf(response: Answer): PermissionStatus {
  if (response.granted) return response.accessPrivileges === 'limited' ? 'limited' : 'granted';
  return response.canAskAgain ? 'denied' : 'blocked';
}
