import type { ResultOf } from 'gql.tada';
import { numFormatter } from '@/common/wallet/format';
import type { GET_PAYMENT_CHART } from '@/graphql/wallet/paymentChart';
import { currencyCode, toCentavos, toPesos } from '@/utils/amounts';

export type PaymentChart = ResultOf<typeof GET_PAYMENT_CHART>['getPaymentChartList'][number];
type Range = PaymentChart['paymentChart'][number]['paymentChartRanges'][number];

/** The kinds of partners, in the order of their columns. */
const PARTNER_TYPES = ['Over the Counter', 'Online Bank', 'Payment thru Mobile/E-Wallet'];

const NO_FEE = '--';

/** The cells of a row: the range of amounts, and the fee in the column for this kind of partner. */
export function rangeCells(range: Omit<Range, 'id' | 'paymentChartId'>, partnerType: string): string[] {
  const fixedFee = toPesos(toCentavos(range.fee) + toCentavos(range.zarvikServiceFee));
  return [
    `${currencyCode}${numFormatter(range.from)} - ${currencyCode}${numFormatter(range.to)}`,
    ...PARTNER_TYPES.map((type) => (type === partnerType ? `${currencyCode}${fixedFee} + ${range.rate}%` : NO_FEE)),
  ];
}
