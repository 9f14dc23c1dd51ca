import {
  GET_BILL_ITEM_SETTINGS,
  POST_BILLS_VALIDATE_TRANSACTION,
  POST_ZARVIKWALLET_REQUEST_MONEY,
} from '@/graphql/billsload/bills';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as CLIENT } from '@/graphql/clients';
import { type BillGrant, totalOf } from '@/ZarvikBills/components/billPayment';
import type { BillsPaymentData } from '@/ZarvikBills/components/form/entry';
import { billerOf } from '../../sandbox/billsload/billers.ts';
import { SSS_MEMBERSHIP_TYPES } from '../../sandbox/billsload/funds.ts';
import { toPesos } from '../../sandbox/world/ledger.ts';
import { pick, type Random } from './unreliableNetwork.ts';

/** A filled-in form, as it comes to the payment summary. */
export async function fillInForm(random: Random): Promise<BillsPaymentData> {
  const [name, firstField] = pick(random, [
    ['Luzon Power', '1234567890'],
    ['SSS Contribution', 'S1234567890123'],
  ]);
  const biller = billerOf(name!);
  const { getBillItemSettings: billItemSettings } = await CLIENT.request(GET_BILL_ITEM_SETTINGS, {
    input: { billItemId: biller.id },
  });
  const { providerServiceFee = 0, systemServiceFee = 0 } = billItemSettings.commissionRateDetails ?? {};
  const paymentData = {
    firstField: firstField!,
    secondField: 'Maria Santos',
    amount: pick(random, ['1', '100', '250.5', '4985']),
    emailAddress: 'maria.santos@example.com',
    periodCoveredFrom: '',
    periodCoveredTo: '',
    paymentType: null,
    payorType: SSS_MEMBERSHIP_TYPES[0]!,
    itemCode: biller.itemCode,
    billType: biller.billType,
    billItemSettings,
    totalServiceFee: providerServiceFee + systemServiceFee,
  };
  if (biller.itemCode === 'SSS') return paymentData;
  const { postBillsValidateTransaction: check } = await CLIENT.request(POST_BILLS_VALIDATE_TRANSACTION, {
    input: {
      name: billItemSettings.name,
      destinationNumber: paymentData.firstField,
      destinationIdentifier: paymentData.secondField,
      amount: Number(paymentData.amount),
      providerId: billItemSettings.providerId,
    },
  });
  return { ...paymentData, referenceNumber: check.ReferenceNumber };
}

export async function reserve(paymentData: BillsPaymentData): Promise<BillGrant> {
  const input = {
    referenceNumber: paymentData.referenceNumber,
    amount: toPesos(totalOf(paymentData)),
    note: 'Bills payment',
    transactionType: 'bills',
    details: { Biller: paymentData.billItemSettings.name, Category: paymentData.billType.name },
  };
  const { postZarvikWalletRequestMoney } = await CLIENT.request(POST_ZARVIKWALLET_REQUEST_MONEY, { input });
  return { ...postZarvikWalletRequestMoney, balance: 500_000 };
}
