export type ToastDuration = 'short' | 'long';

/** In milliseconds, as Android shows its own. */
export const TOAST_TIMES: Record<ToastDuration, number> = { short: 2000, long: 3500 };
