export interface Position {
  coords: { latitude: number; longitude: number; accuracy: number | null };
}

export interface PositionOptions {
  /** How long to wait at most, in milliseconds. */
  timeout?: number;
  /** How old a position may be that the phone still knows, in milliseconds. */
  maximumAge?: number;
  /** Off: the phone doesn't offer to switch on what it finds positions with. */
  asks?: boolean;
}

/** Why no position came: `code` 1 refused, 2 not found, 3 waited too long. */
export class PositionError extends Error {
  constructor(
    readonly code: 1 | 2 | 3,
    message: string,
  ) {
    super(message);
  }
}
