import type { Face } from '../camera/types';
import type { PermissionKind, PermissionStatus } from '../permissions/types';
import type { PickedFile } from '../pickers/types';
import type { PushData } from '../push/types';

type PermissionStates = Partial<Record<PermissionKind, PermissionStatus>>;

interface Place {
  latitude: number;
  longitude: number;
}

/** The state of the played phone. It belongs to the browser tab, and outlives a reload. */
export interface DeviceState {
  /** The link, dynamic link and push that the app is opened with; each is taken once. */
  link?: string;
  dynamicLink?: string;
  push?: PushData;
  online: boolean;
  permissions: PermissionStates;
  /** Where the phone is; null while it finds no position. */
  position: Place | null;
  screenLock: boolean;
  biometrics: 'missing' | 'accepted' | 'refused' | 'lockedOut';
  /** The address of a picture that is held in front of the camera. */
  cameraPicture?: string | null;
  /** The faces that the camera sees: exactly these, or one that always looks serious or always smiles. */
  faces?: Face[] | 'serious' | 'smiling' | null;
  /** What the pickers hand over without asking. */
  pickedFile?: PickedFile | null;
}

/** `window.zarvikDevice`: lets a person or a test do what only happens to a phone. */
export interface ZarvikDevice {
  /** Opens a push notification with this extra data. */
  openPush(additionalData: PushData): void;
  /** Delivers a link to the running app, as when it is pressed in another app. */
  openLink(url: string): void;
  openDynamicLink(url: string): void;
  setOnline(online: boolean): void;
  /** Answers as if the person had chosen so; `undefined` stands for "not asked yet". */
  setPermission(kind: PermissionKind, status: PermissionStatus | undefined): void;
  setPosition(position: Place | null): void;
  setScreenLock(on: boolean): void;
  setBiometrics(outcome: DeviceState['biometrics']): void;
  /** In this call and the next two, `null` ends what is played. */
  showToCamera(picture: string | null): void;
  showFaces(faces: DeviceState['faces']): void;
  setPickedFile(file: PickedFile | null): void;
  /** As if the keyboard had come up this high; 0 hides it. */
  setKeyboardHeight(height: number): void;
  /** As if the person had gone to another app, or come back. */
  setInBackground(away: boolean): void;
  /** What the push service was told, and the pages, calls and messages that the app has opened. */
  readonly sent: {
    readonly pushAppId?: string;
    readonly pushTags: Readonly<Record<string, string>>;
    readonly openedUrls: readonly string[];
  };
}
