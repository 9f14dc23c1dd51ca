/** What separates two dialogs, in milliseconds. */
export const BREATH = 500;
