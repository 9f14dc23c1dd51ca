import { readContacts } from '@/platform/contacts';
import type { Contact } from '@/store/zarvikWallet';

/** The phone's contacts, sorted by name, each with their first number as it was typed. Requires the permission. */
export async function readAddressBook(): Promise<Contact[]> {
  const contacts = await readContacts();
  return contacts
    .map(({ name, numbers: [number = ''] }) => ({ name, number }))
    .sort((a, b) => (a.name < b.name ? -1 : Number(a.name > b.name)));
}
