/** The error of a text that is too long. Fields for account numbers don't cut it, as that would give another number. */
export const lengthError = (label: string, text: string, maxLength: number) =>
  text.length > maxLength ? `${label} maximum length must be ${maxLength}` : '';

export const BALANCE_CAPTIONS = { balance: 'Available Balance', transferableBalance: 'Transferable Amount' };
