export interface Position {
  coords: { latitude: number; longitude: number; accuracy: number | null };
}

export interface PositionOptions {
  /** In milliseconds. */
  timeout?: number;
  /** Accepts the phone's last known position if it isn't older than this, in milliseconds. */
  maximumAge?: number;
  /** Whether the phone may ask the user to switch on its location; true by default. */
  canPrompt?: boolean;
  /** For a place to which a rider is sent: an inaccurate position isn't accepted in the first seconds. */
  highAccuracy?: boolean;
}
