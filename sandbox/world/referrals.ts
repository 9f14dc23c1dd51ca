import type { Person } from './index.ts';

/** The referral codes with which friends can invite others, and the names of their owners. */
const REFERRERS: Record<string, string> = {
  KAZARVIK: 'Tess Marquez',
  TARALETS: 'Jun Evangelista',
};

/** Saves the code of the friend who invited this person. Returns false if it is unknown, or if another one is saved. */
export function acceptReferral(person: Person, enteredCode: string): boolean {
  const code = enteredCode.toUpperCase();
  if (person.consumer.referralCode) return person.consumer.referralCode === code;
  const referrer = REFERRERS[code];
  if (!referrer) return false;
  Object.assign(person.consumer, { referralCode: code, referralName: referrer });
  return true;
}
