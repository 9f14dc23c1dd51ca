import { walletErrorIn } from '@/common/payment/outcomes';
import type { MallOTPParams } from '@/ZarvikMall/spare/routes';

export interface Attempts {
  /** The digits that the user has entered. */
  value: string;
  /** The remaining attempts, as last reported by the server. 0 locks the input. "Retry" adds one. */
  retries: number;
  isInvalid: boolean;
  lockMessage: string;
  /** In minutes. */
  timeRemaining: number | string;
}

export const INITIAL_ATTEMPTS: Attempts = {
  value: '',
  retries: 3,
  isInvalid: false,
  lockMessage:
    "We're sorry but you dont have any attempts left, Please wait for 30 minutes to request an OTP again. Thank you!",
  timeRemaining: 30,
};

/** The changes if the route's parameters report a lock. */
export function changesForLock({ error, errorCode, lockMessage = '' }: Partial<MallOTPParams>): Partial<Attempts> {
  if (!error || errorCode !== 'VALIDATORMAXREQUEST') return {};
  const minutes = lockMessage.includes('reached maximum TPIN/OTP attempts') && lockMessage.match(/after (.*?) minutes/);
  return { isInvalid: true, retries: 0, lockMessage, ...(minutes && { timeRemaining: minutes[1] }) };
}

/** The changes after a wrong code. An error without a number of remaining attempts locks the input. */
export function changesAfterRefusal(message?: string): Partial<Attempts> {
  const error = walletErrorIn(message);
  const { remainingAttempts, remainingTime } = error?.payload ?? {};
  const limits = error && { retries: Number(remainingAttempts) || 0, timeRemaining: Number(remainingTime) || 30 };
  return { value: '', isInvalid: true, ...limits };
}
