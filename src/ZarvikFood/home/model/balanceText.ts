/** Writes commas between the thousands, and leaves the decimals as they are: "1,234.5". */
export function balanceText(balance: number): string {
  /** The positions between two digits after which there are only groups of three digits. */
  const separators = /\B(?=(\d{3})+$)/g;
  const [whole = '', ...decimals] = String(balance).split('.');
  return [whole.replace(separators, ','), ...decimals].join('.');
}
