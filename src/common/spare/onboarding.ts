import { KEY } from '@/common/onboarding';
import { removeItem } from '@/platform/storage';

export async function removeItemValue(): Promise<boolean> {
  try {
    await removeItem(KEY);
    return true;
  } catch {
    return false;
  }
}
