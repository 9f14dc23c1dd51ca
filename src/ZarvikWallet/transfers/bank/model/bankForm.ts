import type { RequestError } from '@/graphql/requestError';
import type { WalletBank } from '@/graphql/wallet/banks';
import { toCentavos, toPesos } from '@/utils/amounts';
import { checkAmount, emailMessage } from '../../../foundation/model/formRules';
import { REQUIRED } from '../../../foundation/model/forms';
import { pesos } from '../../../foundation/model/rows';

export const BANK_TRANSFER = 'Bank Transfer';

/** What a transfer of just this amount costs, in pesos, and the way that it goes. */
export interface Quote {
  amount: number;
  providerServiceFee: number;
  systemServiceFee: number;
  totalServiceFee: number;
  type: 'Instapay' | 'Pesonet';
}

export type BankFields = Record<'accountName' | 'accountNumber' | 'amount' | 'emailAddress' | 'purpose', string>;

export interface BankTransferDetails extends Omit<BankFields, 'amount'>, Quote {
  bankDetails: WalletBank;
}

type Fees = Pick<Quote, 'providerServiceFee' | 'systemServiceFee'>;

export const feeOf = (fees: Fees) => toPesos(toCentavos(fees.providerServiceFee) + toCentavos(fees.systemServiceFee));

export function quoteOf(amount: number, answer: Fees & { type: string }): Quote {
  return {
    ...answer,
    amount,
    totalServiceFee: feeOf(answer),
    type: answer.type === 'pesonet' ? 'Pesonet' : 'Instapay',
  };
}

export function feeInformation({ totalServiceFee }: Quote): string {
  return totalServiceFee > 0
    ? `Additional ${pesos(totalServiceFee)} convenience fee will be charged for this transaction.`
    : 'Convenience fee is waived for this transaction.';
}

const PESONET_DIGITS = 16;

export function accountMessages({ accountName, accountNumber }: BankFields, quote?: Quote) {
  const isTooLong = quote?.type === 'Pesonet' && accountNumber.length > PESONET_DIGITS;
  const lengthMessage = isTooLong ? `Account Number maximum length must be ${PESONET_DIGITS}` : '';
  return {
    accountName: accountName.trim() ? '' : REQUIRED,
    accountNumber: accountNumber ? lengthMessage : REQUIRED,
  };
}

export function formMessages(fields: BankFields, balance: number, quote?: Quote) {
  return {
    ...accountMessages(fields, quote),
    amount: checkAmount('bank', fields.amount, { balance, fee: quote?.totalServiceFee }).message,
    emailAddress: emailMessage(fields.emailAddress),
  };
}

export const isBankDeactivated = ({ graphQLErrors }: RequestError) =>
  graphQLErrors[0]?.payload?.errorCode === 'BANK_DEACTIVATED';

export const FAVORITE_IS_GONE = 'Bank is no longer available. This will be removed from your favorites.';
export const BANK_IS_GONE = 'Bank is no longer available. You cannot proceed with your transaction.';
