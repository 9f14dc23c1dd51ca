import dayjs from 'dayjs';
import { manilaDateTime } from '@/common/wallet/manilaTime';
import type { BillsTransaction } from '@/graphql/billsload/transactions';
import { pesoText, toCentavos } from '@/utils/amounts';
import type { BillsPaymentData } from './entry';

const ACCOUNT_LABELS: Record<string, [first: string, second: string]> = {
  SSS: ['Payment Reference Number (PRN)', 'Customer Name'],
  PAG_IBIG: ['Account Number', 'Contact Number'],
};

export type Row = [label: string, value: string];

const month = (day: string) => day && dayjs(day).format('MMYYYY');

/** What was entered, as the summary and the receipt list it. What a form didn't ask for is left out. */
export function entryRows(paymentData: BillsPaymentData): Row[] {
  const { itemCode, billItemSettings, firstField, secondField, paymentType, payorType } = paymentData;
  const [firstLabel, secondLabel] = ACCOUNT_LABELS[itemCode] ?? [
    billItemSettings.firstFieldName,
    billItemSettings.secondFieldName,
  ];
  const rows: Row[] = [
    ['Payment Type', paymentType?.description ?? ''],
    [firstLabel, firstField],
    ['Payor Type', payorType?.description ?? ''],
    [secondLabel, secondField],
    ['Period Covered From', month(paymentData.periodCoveredFrom)],
    ['Period Covered To', month(paymentData.periodCoveredTo)],
  ];
  return rows.filter(([, value]) => value !== '');
}

export function receiptRows(receipt: BillsTransaction, paymentData: BillsPaymentData): Row[] {
  const { destinationNumber, destinationIdentifier } = receipt;
  return [
    ['Transaction Date', manilaDateTime(receipt.createdAt)],
    ...entryRows({ ...paymentData, firstField: destinationNumber, secondField: destinationIdentifier ?? '' }),
    ['Zarvikwallet Account Number', receipt.senderMobileNumber],
    ['Email Address', paymentData.emailAddress],
    ...amountRows(receipt),
    ['Total', pesoText(toCentavos(receipt.amount) + toCentavos(receipt.convenienceFee))],
  ];
}

type Amounts = Partial<Record<'amount' | 'providerServiceFee' | 'systemServiceFee', number | string>>;

export function amountRows({ amount, providerServiceFee, systemServiceFee }: Amounts): Row[] {
  return [
    ['Payment Amount', pesoText(toCentavos(amount))],
    ['Convenience Fee', pesoText(toCentavos(providerServiceFee))],
    ['Zarvik Service Fee', pesoText(toCentavos(systemServiceFee))],
  ];
}
