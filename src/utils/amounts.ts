/** Stands directly before an amount. */
export const currencyCode = '₱';

/**
 * 1234.5 as "1,234.50". What is no number shows as "isNaN", a missing amount of a record as "NaN".
 * `keepIntegers` leaves a value without a decimal point as it is: 1500 as "1,500".
 */
export function numberFormat(value?: number | string | null, decimals = 2, keepIntegers = false): string {
  if (Number.isNaN(Number(value))) return 'isNaN';
  if (keepIntegers && value != null && !String(value).includes('.')) return value.toLocaleString();
  return Number.parseFloat(String(value))
    .toFixed(decimals)
    .replace(/\d(?=(\d{3})+\.)/g, '$&,');
}

/** The same, without centavos where there are none. */
export function numberFormatInteger(value?: number | string | null): string {
  return numberFormat(value).replace('.00', '');
}

/** Amounts are computed in whole centavos. Services send them as numbers or as texts; a missing one is nothing. */
export function toCentavos(pesos?: number | string | null): number {
  return Math.round(Number(pesos ?? 0) * 100) || 0;
}

export function toPesos(centavos: number): number {
  return centavos / 100;
}

export function sum(amounts: number[]): number {
  return amounts.reduce((total, amount) => total + amount, 0);
}

/** An amount in pesos, as services send it: 1234.5 as "₱1,234.50". */
export function inPesos(pesos?: number | string | null): string {
  return currencyCode + numberFormat(pesos);
}

/** 11500 centavos as "₱115.00". */
export function pesoText(centavos: number): string {
  return inPesos(toPesos(centavos));
}

/** One that parts no thousands. Without it, "500,00" would be a hundred times as much. */
const DECIMAL_COMMA = /(?<!\d),|,(?!\d{3}(?!\d))/;

/** What an amount field holds after a change; undefined when that can't become an amount, and changes nothing. */
export function typedAmount(text: string, before = '', maxLength = 9, maxPesoDigits = maxLength): string | undefined {
  const amount = text.replace(/[^0-9.]/g, '');
  const [pesos = '', centavos = '', ...more] = amount.split('.');
  if (more.length > 0 || centavos.length > 2 || DECIMAL_COMMA.test(text)) return undefined;
  if (amount.length > maxLength || pesos.length > maxPesoDigits) return undefined;
  // Whoever erases the 5 of "5.00" is about to type another figure there, so then the rest stays.
  const keepsCentavos = centavos !== '' && before.includes('.');
  return amount.startsWith('.') && !keepsCentavos ? '0.' : amount;
}

/** Sets a field for up to six digits and two decimals to what was typed, if it can become an amount. */
export function formatAmount(text: string, setter: (amount: string) => void, before = '') {
  const amount = typedAmount(text, before, 9, 6);
  if (amount !== undefined) setter(amount);
}

/** 123 as "000000000123". */
export function maskLeftZero(value: string | number = '', width = 12): string {
  return String(value).padStart(width, '0');
}
