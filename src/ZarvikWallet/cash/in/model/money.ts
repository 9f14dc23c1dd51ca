import { currencyCode, numberFormat } from '@/utils/amounts';

/** A shortfall travels unrounded, so it is rounded only where it is shown. */
export const shown = (pesos: number | string) => currencyCode + numberFormat(pesos);
