import type { PushData } from '../push/types';
import type { DeviceState, ZarvikDevice } from './types';

declare global {
  interface Window {
    zarvikDevice?: ZarvikDevice;
  }
}

const KEY = 'zarvikDevice';

/** Ayala Triangle, Makati: near the sandbox's riders, shops and saved addresses. */
const DEFAULT_POSITION = { latitude: 14.5567, longitude: 121.0234 };

const DEFAULTS: DeviceState = {
  online: true,
  permissions: {},
  position: DEFAULT_POSITION,
  screenLock: true,
  biometrics: 'missing',
};

interface Events {
  link: string;
  dynamicLink: string;
  push: PushData;
  cameraPicture: string | null;
  keyboard: number;
}

type Listeners = { [Event in keyof Events]: Set<(value: Events[Event]) => void> };

const listeners: Listeners = {
  link: new Set(),
  dynamicLink: new Set(),
  push: new Set(),
  cameraPicture: new Set(),
  keyboard: new Set(),
};
let state = { ...DEFAULTS, ...loadState() };

function loadState(): Partial<DeviceState> {
  try {
    return JSON.parse(sessionStorage.getItem(KEY) ?? '{}');
  } catch {
    return {};
  }
}

export function deviceState(): Readonly<DeviceState> {
  return state;
}

export function changeDevice(change: Partial<DeviceState>) {
  state = { ...state, ...change };
  try {
    sessionStorage.setItem(KEY, JSON.stringify(state));
  } catch {
    // Without session storage, the state lasts until the next reload.
  }
}

/** The link or push that opened the app. It is removed from the saved state, so that a reload is an ordinary start. */
export const launchData: Pick<DeviceState, 'link' | 'dynamicLink' | 'push'> = {
  link: state.link,
  dynamicLink: state.dynamicLink,
  push: state.push,
};
changeDevice({ link: undefined, dynamicLink: undefined, push: undefined });

export function onDevice<Event extends keyof Events>(event: Event, listener: (value: Events[Event]) => void) {
  listeners[event].add(listener);
  return () => {
    listeners[event].delete(listener);
  };
}

function emit<Event extends keyof Events>(event: Event, value: Events[Event]) {
  for (const listener of [...listeners[event]]) listener(value);
}

/** What the app has sent to the push service, and the URLs that it has opened in other apps. */
export const outgoing: { pushAppId?: string; pushTags: Record<string, string>; openedUrls: string[] } = {
  pushTags: {},
  openedUrls: [],
};

const zarvikDevice: ZarvikDevice = {
  openPush: (additionalData) => emit('push', additionalData),
  openLink: (url) => emit('link', url),
  openDynamicLink: (url) => emit('dynamicLink', url),
  setOnline(online) {
    changeDevice({ online });
    dispatchEvent(new Event(online ? 'online' : 'offline'));
  },
  setPermission: (kind, status) => changeDevice({ permissions: { ...state.permissions, [kind]: status } }),
  setPosition: (position) => changeDevice({ position }),
  setScreenLock: (screenLock) => changeDevice({ screenLock }),
  setBiometrics: (biometrics) => changeDevice({ biometrics }),
  showToCamera(cameraPicture) {
    changeDevice({ cameraPicture });
    emit('cameraPicture', cameraPicture);
  },
  showFaces: (faces) => changeDevice({ faces }),
  setPickedFile: (pickedFile) => changeDevice({ pickedFile }),
  setKeyboardHeight: (height) => emit('keyboard', height),
  setInBackground(isInBackground) {
    if (isInBackground) Object.defineProperty(document, 'visibilityState', { value: 'hidden', configurable: true });
    else Reflect.deleteProperty(document, 'visibilityState');
    document.dispatchEvent(new Event('visibilitychange'));
  },
  outgoing,
};

if (typeof window !== 'undefined') window.zarvikDevice = zarvikDevice;
