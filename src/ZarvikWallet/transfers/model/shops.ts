import { toCentavos } from '@/utils/amounts';

/** The shop that a scanned QR code belongs to. Any of its records may be missing. */
export interface Shop {
  merchant?: { merchantName?: string; logo: string | null; paymentType: number | null } | null;
  branch?: { branchName: string; serviceFee: number | null } | null;
  terminal?: { terminalName: string } | null;
}

export interface ScannedShop extends Shop {
  /** The scanned text. */
  qrCode: string;
}

/** The service fee in percent. Undefined if the shop pays the fee itself. */
function feeRate({ merchant, branch }: Shop): number | undefined {
  return merchant?.paymentType === 1 ? (branch?.serviceFee ?? 0) : undefined;
}

/** The service fee in pesos. It isn't rounded, as the service checks the exact value. */
export function serviceFeeOf(shop: Shop, amount: string): number {
  return toCentavos(amount) > 0 ? (Number(amount) * (feeRate(shop) ?? 0)) / 100 : 0;
}

export function feeNote(shop: Shop): string {
  const rate = feeRate(shop);
  return rate === undefined ? '' : `An additional ${rate}% service fee will be charged for this transaction.`;
}
