import { currencyCode, numberFormat } from '@/utils/amounts';

/** Services send amounts as numbers or as texts. A missing one counts as nothing. */
export function toCentavos(pesos?: number | string | null): number {
  return Math.round(Number(pesos ?? 0) * 100) || 0;
}

export function toPesos(centavos: number): number {
  return centavos / 100;
}

/** 11500 as "₱115.00". */
export function pesoText(centavos: number): string {
  return currencyCode + numberFormat(toPesos(centavos));
}
