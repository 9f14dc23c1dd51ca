import { toCentavos } from '@/utils/amounts';

/** Whom a merchant's code leads to. Any of the records may be missing. */
export interface Shop {
  merchant?: { merchantName?: string; logo: string | null; paymentType: number | null } | null;
  branch?: { branchName: string; serviceFee: number | null } | null;
  terminal?: { terminalName: string } | null;
}

export interface ScannedShop extends Shop {
  /** The code's text as it was read. */
  qrCode: string;
}

/** In percent; nothing at a shop that doesn't pass its fee on to the customer. */
function feeRate({ merchant, branch }: Shop): number | undefined {
  return merchant?.paymentType === 1 ? (branch?.serviceFee ?? 0) : undefined;
}

/** In pesos and unrounded, as the service checks it. */
export function serviceFeeOf(shop: Shop, amount: string): number {
  return toCentavos(amount) > 0 ? (Number(amount) * (feeRate(shop) ?? 0)) / 100 : 0;
}

export function feeNote(shop: Shop): string {
  const rate = feeRate(shop);
  return rate === undefined ? '' : `An additional ${rate}% service fee will be charged for this transaction.`;
}
