import type { ResultOf } from 'gql.tada';
import type { SessionUser } from '@/graphql/auth/session';
import {
  POST_BILLS_PAGIBIG,
  POST_BILLS_SSS,
  POST_BILLS_TRANSACTION,
  POST_ZARVIKWALLET_REQUEST_MONEY,
} from '@/graphql/billsload/payments';
import type { BillsTransaction } from '@/graphql/billsload/transactions';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as CLIENT } from '@/graphql/clients';
import { toCentavos, toPesos } from '@/utils/amounts';
import { type BillsPaymentData, fullName } from './entry';

/** Money that the wallet has set aside for a bill. */
export type BillGrant = ResultOf<typeof POST_ZARVIKWALLET_REQUEST_MONEY>['postZarvikWalletRequestMoney'] & {
  /** What the wallet held when it was set aside, in centavos. */
  balance: number;
};

/** The amount and all fees, in centavos. */
export function totalOf({ amount, totalServiceFee }: BillsPaymentData): number {
  return toCentavos(amount) + toCentavos(totalServiceFee);
}

/** Who pays which bill, as a text that is the same whenever somebody fills in the form in the same way. */
export function purchaseOf(paymentData: BillsPaymentData, { username }: SessionUser): string {
  const { billItemSettings, firstField, secondField, payorType, paymentType } = paymentData;
  const period = [paymentData.periodCoveredFrom, paymentData.periodCoveredTo];
  const bill = [billItemSettings.id, firstField, secondField, payorType?.id, paymentType?.id, ...period];
  return JSON.stringify(['bill', username, ...bill, totalOf(paymentData)]);
}

/** Has the wallet set the money aside. It holds `balance`, in centavos. */
export async function reserveBill(paymentData: BillsPaymentData, balance: number): Promise<BillGrant> {
  const { referenceNumber, billItemSettings, billType } = paymentData;
  const input = {
    referenceNumber,
    amount: toPesos(totalOf(paymentData)),
    note: 'Bills payment',
    transactionType: 'bills',
    details: { Biller: billItemSettings.name, Category: billType.name },
  };
  const { postZarvikWalletRequestMoney } = await CLIENT.request(POST_ZARVIKWALLET_REQUEST_MONEY, { input });
  return { ...postZarvikWalletRequestMoney, balance };
}

/** Has the service take the money and pay the bill. */
export async function postBill(
  paymentData: BillsPaymentData,
  grant: BillGrant,
  pinCode: string,
  user: SessionUser,
): Promise<BillsTransaction> {
  const input = paymentInput(paymentData, grant, pinCode, user);
  const { itemCode, firstField, secondField, payorType, paymentType } = paymentData;
  if (itemCode === 'SSS') {
    const sss = { ...input, prn: firstField, membershipType: Number(payorType?.code) };
    return (await CLIENT.request(POST_BILLS_SSS, { input: sss }, 'no-cache')).postBillsSSS.data;
  }
  if (itemCode === 'PAG_IBIG') {
    const fund = {
      ...input,
      paymentType: Number(paymentType?.code),
      accountNo: firstField,
      contactNo: secondField,
      perCov1: paymentData.periodCoveredFrom,
      perCov2: paymentData.periodCoveredTo,
      paymentOption: 'R',
    };
    return (await CLIENT.request(POST_BILLS_PAGIBIG, { input: fund }, 'no-cache')).postBillsPagibig.data;
  }
  return (await CLIENT.request(POST_BILLS_TRANSACTION, { input }, 'no-cache')).postBillsTransaction.data;
}

function paymentInput(
  paymentData: BillsPaymentData,
  { hash, data, balance }: BillGrant,
  pinCode: string,
  { person, username, consumer }: SessionUser,
) {
  const { billItemSettings, firstField, secondField, amount, totalServiceFee, emailAddress } = paymentData;
  return {
    hash,
    requestMoneyDetails: {
      requestTakeMoneyId: data.requestTakeMoneyId,
      TPIN: data.validator === 'TPIN' ? pinCode : '',
      OTP: data.validator === 'OTP' ? pinCode : '',
    },
    referenceNumber: data.referenceNumber,
    senderName: fullName(person),
    senderFirstName: person.firstName ?? '',
    senderMobileNumber: username,
    destinationNumber: firstField,
    destinationIdentifier: secondField,
    billItemId: billItemSettings.id,
    senderWalletBalance: toPesos(balance),
    amount: Number(amount),
    senderWalletEndingBalance: toPesos(balance - totalOf(paymentData)),
    convenienceFee: totalServiceFee,
    discount: 0,
    comRateId: billItemSettings.commissionRateDetails?.id,
    email: emailAddress.toLowerCase(),
    referralCode: consumer?.referralCode,
  };
}
