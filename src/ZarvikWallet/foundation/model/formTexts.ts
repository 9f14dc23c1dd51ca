export const REQUIRED = 'This is a required field';

/** For account numbers: a long one gets an error and isn't cut, which would turn it into another number. */
export const lengthError = (label: string, text: string, maxLength: number) =>
  text.length > maxLength ? `${label} maximum length must be ${maxLength}` : '';

export const BALANCE_CAPTIONS = { balance: 'Available Balance', transferableBalance: 'Transferable Amount' };
