export const REQUIRED = 'This is a required field';

export const BALANCE_CAPTIONS = { balance: 'Available Balance', transferableBalance: 'Transferable Amount' };
