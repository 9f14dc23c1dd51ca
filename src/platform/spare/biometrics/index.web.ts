import { deviceState } from '@/platform/browserDevice';

export async function canUseBiometrics(): Promise<boolean> {
  return deviceState().biometrics !== 'missing';
}

export async function askBiometrics(_prompt: string): Promise<boolean> {
  return deviceState().biometrics === 'accepted';
}
