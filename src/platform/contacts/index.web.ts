import { PROD } from '@/environment';
import { SAMPLE_CONTACTS } from './sample';
import type { PhoneContact } from './types';

export type { PhoneContact } from './types';

export async function readContacts(): Promise<PhoneContact[]> {
  return PROD ? [] : SAMPLE_CONTACTS;
}
