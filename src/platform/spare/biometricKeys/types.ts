export type BiometryType = 'TouchID' | 'FaceID' | 'Biometrics';

/** A signature by an Ed25519 key, as hexadecimal text, or the reason why there is none. */
export type SigningResult = { signature: string } | { failure: 'cancelled' | 'lockedOut' | 'unusable' };
