export const REQUIRED = 'This is a required field';

/** For a number that would be another one if it were cut. */
export const lengthMessage = (label: string, text: string, longest: number) =>
  text.length > longest ? `${label} maximum length must be ${longest}` : '';

export const BALANCE_CAPTIONS = { balance: 'Available Balance', transferableBalance: 'Transferable Amount' };
