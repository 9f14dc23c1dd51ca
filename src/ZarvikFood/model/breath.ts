/** The pause between two dialogs, in milliseconds. */
export const BREATH = 500;
