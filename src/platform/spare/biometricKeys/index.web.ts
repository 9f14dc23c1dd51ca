import { deviceState } from '@/platform/browserDevice';
import { toHex } from './toHex';
import type { BiometryType, SigningResult } from './types';

/** Kept until the page closes. The private key can't be exported. */
let keys: CryptoKeyPair | undefined;

export async function biometryType(): Promise<BiometryType | undefined> {
  return deviceState().biometrics === 'missing' ? undefined : 'Biometrics';
}

export async function hasKeyPair(): Promise<boolean> {
  return keys !== undefined;
}

export async function createKeyPair(): Promise<string> {
  if (!(await biometryType())) throw new Error('There is no sensor');
  keys = await crypto.subtle.generateKey('Ed25519', false, ['sign', 'verify']);
  return toHex(new Uint8Array(await crypto.subtle.exportKey('raw', keys.publicKey)));
}

export async function sign(payload: string, _prompt: string): Promise<SigningResult> {
  const { biometrics } = deviceState();
  if (!keys || biometrics === 'missing') return { failure: 'unusable' };
  if (biometrics !== 'accepted') return { failure: biometrics === 'lockedOut' ? 'lockedOut' : 'cancelled' };
  const signature = await crypto.subtle.sign('Ed25519', keys.privateKey, new TextEncoder().encode(payload));
  return { signature: toHex(new Uint8Array(signature)) };
}
