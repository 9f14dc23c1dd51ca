import { refusal } from '@/common/payment/outcomes';
import type { SessionUser } from '@/graphql/auth/session';
import type { Key } from '@/graphql/mall/tada';
import { BuildTransactionPayload, RoundOffValue } from './checkoutBody';
import { WalletApiCall } from './rest';

export interface MoneyReservation {
  data: { requestTakeMoneyId: Key; validator: string };
  hash_amount: string;
  orderRefNum: string;
}

/** Has the wallet reserve the money for an order. Throws if it refuses. */
export async function requestMoney(user: SessionUser, total: number): Promise<MoneyReservation> {
  const request = { method: 'ZARVIKWALLET', notes: '', total: RoundOffValue(total), zarvikid: user.id };
  const payload = (await BuildTransactionPayload(request)) ?? {};
  const { responseData, responseError } = await WalletApiCall<MoneyReservation>('request_money', payload);
  if (!responseData) throw refusal({ message: responseError?.message ?? '' });
  return responseData;
}
