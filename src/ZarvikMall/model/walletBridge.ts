import { refusal } from '@/common/payment/outcomes';
import type { SessionUser } from '@/graphql/auth/session';
import type { Key } from '@/graphql/mall/tada';
import { BuildTransactionPayload, RoundOffValue } from './checkoutBody';
import { WalletApiCall } from './rest';

export interface Reserved {
  data: { requestTakeMoneyId: Key; validator: string };
  hash_amount: string;
  orderRefNum: string;
}

/** Has the wallet set the money aside, or throws. */
export async function requestMoney(user: SessionUser, total: number): Promise<Reserved> {
  const request = { method: 'ZARVIKWALLET', notes: '', total: RoundOffValue(total), zarvikid: user.id };
  const payload = (await BuildTransactionPayload(request)) ?? {};
  const { responseData, responseError } = await WalletApiCall<Reserved>('request_money', payload);
  if (!responseData) throw refusal({ message: responseError?.message ?? '' });
  return responseData;
}

interface WalletError {
  message: string;
  errorType?: string;
  payload?: { remainingAttempts?: number; remainingTime?: number } | null;
}

/** The bridge hands the wallet's refusal on as a JSON text in its own `message`. */
export function firstWalletError(message = ''): WalletError | undefined {
  try {
    return JSON.parse(message).errors[0];
  } catch {
    return undefined;
  }
}
