import { removeItem } from '@/platform/storage';
import { ONBOARDING_KEY } from '../onboarding';

export async function removeItemValue(): Promise<boolean> {
  try {
    await removeItem(ONBOARDING_KEY);
    return true;
  } catch {
    return false;
  }
}
