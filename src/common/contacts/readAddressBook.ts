import { readContacts } from '@/platform/contacts';
import type { Contact } from '@/store/zarvikWallet';

/** The phone's contacts by name, each with their first number as it was typed. Needs the permission. */
export async function readAddressBook(): Promise<Contact[]> {
  const people = await readContacts();
  return people
    .map(({ name, numbers: [number = ''] }) => ({ name, number }))
    .sort((one, other) => (one.name < other.name ? -1 : Number(one.name > other.name)));
}
