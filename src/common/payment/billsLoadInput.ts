import type { SessionUser } from '@/graphql/auth/session';
import type { RequestMoneyGrant } from '@/graphql/billsload/payments';
import { toPesos } from '@/utils/amounts';
import type { Proof } from './types';

interface Sending {
  grant: RequestMoneyGrant;
  proof: Proof;
  user: SessionUser;
  /** Both in centavos. The service wants a figure also of a balance that nobody could read. */
  balance?: number;
  total: number;
}

/** What the payments of a bill and of a load say alike: by which grant, who, and out of what. */
export function senderInput({ grant: { hash, data }, proof, user, balance = 0, total }: Sending) {
  const { person, username, consumer } = user;
  return {
    hash,
    requestMoneyDetails: { requestTakeMoneyId: data.requestTakeMoneyId, ...proof },
    referenceNumber: data.referenceNumber,
    senderName: [person.firstName, person.lastName].filter(Boolean).join(' '),
    senderFirstName: person.firstName ?? '',
    senderMobileNumber: username,
    senderWalletBalance: toPesos(balance),
    senderWalletEndingBalance: toPesos(Math.max(0, balance - total)),
    referralCode: consumer?.referralCode,
  };
}
