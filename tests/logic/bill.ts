import type { ResultOf } from 'gql.tada';
import {
  POST_BILLS_SSS,
  POST_BILLS_TRANSACTION,
  POST_BILLS_VALIDATE_TRANSACTION,
  POST_ZARVIKWALLET_REQUEST_MONEY,
} from '@/graphql/billsload/bills';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as BILLS } from '@/graphql/clients';
import { billerOf, feesOf } from '../../sandbox/billsload/billers.ts';
import { toPesos } from '../../sandbox/world/ledger.ts';
import { pick, type Random } from './unreliableNetwork.ts';

export type Grant = ResultOf<typeof POST_ZARVIKWALLET_REQUEST_MONEY>['postZarvikWalletRequestMoney'];
export type Receipt = ResultOf<typeof POST_BILLS_TRANSACTION>['postBillsTransaction']['data'];

export interface Bill {
  biller: ReturnType<typeof billerOf>;
  destinationNumber: string;
  destinationIdentifier: string;
  amount: number;
  total: number;
  /** What the biller gave when it checked the entries. The government funds aren't asked. */
  referenceNumber?: string;
}

const ENTRIES = { 'Luzon Power': '1234567890', 'SSS Contribution': 'S1234567890123' };

/** A filled-in form, as it comes to the payment summary. */
export async function prepareBill(random: Random): Promise<Bill> {
  const name = pick(random, Object.keys(ENTRIES) as (keyof typeof ENTRIES)[]);
  const biller = billerOf(name);
  const amount = pick(random, [1, 100, 250.5, 4985]);
  const entries = { destinationNumber: ENTRIES[name], destinationIdentifier: 'Maria Santos', amount };
  const bill = { ...entries, biller, total: amount + toPesos(feesOf(biller)) };
  if (biller.itemCode === 'SSS') return bill;
  const input = { ...entries, name: biller.name, providerId: '1' };
  const { postBillsValidateTransaction: checked } = await BILLS.request(POST_BILLS_VALIDATE_TRANSACTION, { input });
  return { ...bill, referenceNumber: checked.ReferenceNumber };
}

export async function reserve({ biller, total, referenceNumber }: Bill): Promise<Grant> {
  const details = { Biller: biller.name, Category: biller.billType.name };
  const input = { referenceNumber, amount: total, note: 'Bills payment', transactionType: 'bills', details };
  return (await BILLS.request(POST_ZARVIKWALLET_REQUEST_MONEY, { input })).postZarvikWalletRequestMoney;
}

export async function commit(bill: Bill, { hash, data }: Grant, pin: string): Promise<Receipt> {
  const { biller, amount, total, destinationNumber, destinationIdentifier } = bill;
  const input = {
    hash,
    requestMoneyDetails: { requestTakeMoneyId: data.requestTakeMoneyId, TPIN: pin, OTP: '' },
    referenceNumber: data.referenceNumber,
    senderName: 'Maria Santos',
    senderFirstName: 'Maria',
    senderMobileNumber: '+639171234567',
    destinationNumber,
    destinationIdentifier,
    billItemId: biller.id,
    senderWalletBalance: 5000,
    amount,
    convenienceFee: toPesos(feesOf(biller)),
    senderWalletEndingBalance: 5000 - total,
    discount: 0,
    email: 'maria.santos@example.com',
  };
  if (biller.itemCode !== 'SSS') {
    return (await BILLS.request(POST_BILLS_TRANSACTION, { input }, 'no-cache')).postBillsTransaction.data;
  }
  const fund = { ...input, prn: destinationNumber, membershipType: 1 };
  return (await BILLS.request(POST_BILLS_SSS, { input: fund }, 'no-cache')).postBillsSSS.data;
}
