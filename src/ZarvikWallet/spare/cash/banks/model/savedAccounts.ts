import type { SavedBankAccount } from '@/graphql/wallet/banks';

export const MOST_SAVED = 5;

/** The favourites of bank transfers have no alias. */
export const aliasOf = ({ nickName, accountName }: Pick<SavedBankAccount, 'nickName' | 'accountName'>) =>
  nickName || accountName;

export function initialsOf(alias: string): string {
  const [first = '', second = ''] = alias.split(' ').map((word) => Array.from(word)[0]);
  return (second ? `${first} ${second}` : first).toUpperCase();
}

export const shortAlias = (alias: string) => (alias.length > 10 ? `${alias.slice(0, 8)}...` : alias);

export const bankTitle = (name: string) => (name.length >= 20 ? `${name.slice(0, 20)}...` : name);

export const unlessFilled = (text: string, label: string) => (text === '' ? `${label} is required.` : '');
