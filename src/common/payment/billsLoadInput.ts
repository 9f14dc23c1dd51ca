import type { SessionUser } from '@/graphql/auth/session';
import type { RequestMoneyGrant } from '@/graphql/billsload/payments';
import { toPesos } from '@/utils/amounts';
import { fullName } from '@/utils/fullName';
import type { EnteredPin } from './types';

interface SenderInputOptions {
  reservation: RequestMoneyGrant;
  pin: EnteredPin;
  user: SessionUser;
  /** In centavos. The service requires a balance, so an unknown one is sent as 0. */
  balance?: number;
  /** In centavos. */
  total: number;
}

/** The input that bill and load payments have in common: the reserved money, the sender and the balance. */
export function senderInput({ reservation: { hash, data }, pin, user, balance = 0, total }: SenderInputOptions) {
  const { person, username, consumer } = user;
  return {
    hash,
    requestMoneyDetails: { requestTakeMoneyId: data.requestTakeMoneyId, ...pin },
    referenceNumber: data.referenceNumber,
    senderName: fullName(person),
    senderFirstName: person.firstName ?? '',
    senderMobileNumber: username,
    senderWalletBalance: toPesos(balance),
    senderWalletEndingBalance: toPesos(Math.max(0, balance - total)),
    referralCode: consumer?.referralCode,
  };
}
