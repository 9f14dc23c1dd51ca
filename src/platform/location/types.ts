export interface Position {
  coords: { latitude: number; longitude: number; accuracy: number | null };
}

export interface PositionOptions {
  /** How long to wait at most, in milliseconds. */
  timeout?: number;
  /** Takes the phone's last known position if it is no older than this, in milliseconds. */
  maximumAge?: number;
  /** When this is false, the phone doesn't ask people to switch its location on. */
  canPrompt?: boolean;
  /** Somebody will be sent there, so a rough position doesn't count in the first seconds. */
  highAccuracy?: boolean;
}
