import { setItem } from '@/platform/storage';
import { storedList } from '@/platform/storage/storedList';

/** The storage key of a list of ids: those of the users who have seen a sub-app's introduction on this phone. */
export const ONBOARDING_KEY = 'ONBOARDING';

export const getOnboardingData = () => storedList<string>(ONBOARDING_KEY, (id) => typeof id === 'string');

export async function saveViewOnboarding(id: string): Promise<void> {
  const seen = await getOnboardingData();
  await setItem(ONBOARDING_KEY, JSON.stringify([...seen, id])).catch((error) => console.warn('[Onboarding]', error));
}

/** Returns true if the user has seen the introduction. Otherwise returns false or undefined, which mean the same. */
export async function checkViewOnboarding(id: string): Promise<boolean | undefined> {
  const seen = await getOnboardingData();
  return seen.length > 0 && (seen.includes(id) || undefined);
}
