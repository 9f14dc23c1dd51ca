import { type PermissionResponse, requireOptionalNativeModule } from 'expo';
import type { PermissionKind, PermissionStatus } from './types';

export type { PermissionKind, PermissionStatus } from './types';

interface Asker {
  check: () => Promise<PermissionResponse>;
  request: () => Promise<PermissionResponse>;
}

interface CameraModule {
  getCameraPermissionsAsync: () => Promise<PermissionResponse>;
  requestCameraPermissionsAsync: () => Promise<PermissionResponse>;
}

const ASKERS: Record<PermissionKind, () => Promise<Asker | null>> = {
  // The camera belongs to the build only where a screen uses it; without it the camera is unavailable.
  camera: async () => {
    const camera = requireOptionalNativeModule<CameraModule>('ExpoCamera');
    return (
      camera && {
        check: () => camera.getCameraPermissionsAsync(),
        request: () => camera.requestCameraPermissionsAsync(),
      }
    );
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
  return asker ? statusOf(await asker[step]()) : 'unavailable';
}

function statusOf(response: PermissionResponse & { accessPrivileges?: 'all' | 'limited' | 'none' }): PermissionStatus {
  if (response.granted) return response.accessPrivileges === 'limited' ? 'limited' : 'granted';
  return response.canAskAgain ? 'denied' : 'blocked';
}
