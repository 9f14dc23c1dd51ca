import { ONBOARDING_KEY } from '@/common/onboarding';
import { removeItem } from '@/platform/storage';

export async function removeItemValue(): Promise<boolean> {
  try {
    await removeItem(ONBOARDING_KEY);
    return true;
  } catch {
    return false;
  }
}
