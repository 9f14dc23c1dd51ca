import type { CashOutPartner } from '@/graphql/wallet/overTheCounter';
import { numberFormatInteger, toCentavos, withoutNoise } from '@/utils/amounts';
import { REQUIRED } from '../../../foundation/model/forms';

type Pesos = number | string;
type CashOutProviderFee = Record<'amountFrom' | 'amountTo' | 'percentageFee' | 'amountFee' | 'zarvikServiceFee', Pesos>;

interface Terms {
  maximumAmount?: Pesos;
  cashOutProviderFee?: readonly CashOutProviderFee[];
}

/** In pesos, and not rounded. */
interface Fees {
  providerServiceFee: number;
  zarvikServiceFee: number;
}

export interface OtcTransactionDetails extends Fees {
  recipientName: string;
  recipientMobileNo: string;
  email: string;
  purpose: string;
  otcPartnerDetails: CashOutPartner;
  amount: number;
  cashOutProviderPartnerId: number;
  totalServiceFee: number;
}

export function feesOf({ maximumAmount, cashOutProviderFee = [] }: Terms, amount: number): Fees {
  const tiers = amount > 0 && amount <= Number(maximumAmount) ? cashOutProviderFee : [];
  const tier = tiers.find(({ amountFrom, amountTo }) => Number(amountFrom) <= amount && amount <= Number(amountTo));
  if (!tier) return { providerServiceFee: 0, zarvikServiceFee: 0 };
  return {
    providerServiceFee: Number(tier.amountFee) + amount * (Number(tier.percentageFee) / 100),
    zarvikServiceFee: Number(tier.zarvikServiceFee),
  };
}

type Unpriced = Omit<OtcTransactionDetails, keyof Fees | 'totalServiceFee' | 'otcPartnerDetails'>;

/** A cash-out with the fees of its partner. */
export function priced(details: Unpriced, otcPartnerDetails: CashOutPartner): OtcTransactionDetails {
  const fees = feesOf(otcPartnerDetails, details.amount);
  const totalServiceFee = fees.providerServiceFee + fees.zarvikServiceFee;
  return { ...details, ...fees, totalServiceFee, otcPartnerDetails };
}

/** What the wallet is charged for the fees. */
export const feeInCentavos = (fees: Fees) => toCentavos(fees.providerServiceFee) + toCentavos(fees.zarvikServiceFee);

/** What is wrong with a typed amount; empty if nothing is. */
export function amountMessage(partner: Terms, text: string, sendable?: number): string {
  if (text === '') return REQUIRED;
  const amount = Number(text);
  if (amount < 1) return 'The minimum amount allowed to cash out is ₱1';
  if (amount > Number(partner.maximumAmount)) {
    return `The maximum amount allowed to cash out is up to ₱${numberFormatInteger(partner.maximumAmount)}`;
  }
  const { providerServiceFee, zarvikServiceFee } = feesOf(partner, amount);
  const fee = withoutNoise(providerServiceFee + zarvikServiceFee);
  if (sendable === undefined || withoutNoise(amount + fee) <= sendable) return '';
  return `You have insufficient balance. ₱${fee} service fee is added to this transaction. Kindly cash in or edit the amount.`;
}
