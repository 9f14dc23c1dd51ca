/** Groups the thousands, and leaves the decimals as they are. */
export function balanceText(balance: number): string {
  return String(balance).replace(/^-?\d+/, (whole) => whole.replace(/\B(?=(\d{3})+$)/g, ','));
}
