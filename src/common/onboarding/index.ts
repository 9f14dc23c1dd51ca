import { getItem, removeItem, setItem } from '@/platform/storage';

/** The people who have seen the introduction of a sub-app on this phone, by the id that the sub-app goes by. */
const KEY = 'ONBOARDING';

export async function getOnboardingData(): Promise<string[] | undefined> {
  try {
    return JSON.parse((await getItem(KEY)) ?? '[]');
  } catch (fault) {
    console.warn('[Onboarding]', fault);
  }
}

export async function saveViewOnboarding(id: string): Promise<void> {
  const seen = await getOnboardingData();
  if (!seen) return;
  await setItem(KEY, JSON.stringify([...seen, id])).catch((fault) => console.warn('[Onboarding]', fault));
}

/** Only `true` says that the introduction was seen. */
export async function checkViewOnboarding(id: string): Promise<boolean | undefined> {
  const seen = await getOnboardingData();
  if (seen?.length === 0) return false;
  return seen?.includes(id) || undefined;
}

export async function removeItemValue(): Promise<boolean> {
  try {
    await removeItem(KEY);
    return true;
  } catch {
    return false;
  }
}
