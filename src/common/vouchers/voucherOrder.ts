import type { VoucherRecord } from '@/graphql/vouchers/vouchers';
import { manilaTime } from '@/utils/manilaTime';

/** Whether the user still has to claim the voucher before using it. Some vouchers can be used without a claim. */
export function isClaimable({ collectable, voucherWallet }: Pick<VoucherRecord, 'collectable' | 'voucherWallet'>) {
  return collectable && !voucherWallet;
}

/**
 * Vouchers that can be used come first, then those that can be claimed. In both groups, those without an end come
 * first, and then those that end soonest.
 */
export function orderVouchers<Voucher extends Pick<VoucherRecord, 'collectable' | 'voucherWallet' | 'endAt'>>(
  vouchers: readonly Voucher[],
): Voucher[] {
  return [
    ...sortByEnd(vouchers.filter((voucher) => !isClaimable(voucher))),
    ...sortByEnd(vouchers.filter(isClaimable)),
  ];
}

/**
 * Puts vouchers without an end first, and then those that end soonest. If several end on the same day, the last one in
 * the server's list comes first.
 */
function sortByEnd<Voucher extends Pick<VoucherRecord, 'endAt'>>(vouchers: Voucher[]): Voucher[] {
  const endDay = ({ endAt }: Voucher) => manilaTime(endAt).startOf('day').valueOf();
  const ending = vouchers.filter(({ endAt }) => endAt).reverse();
  return [...vouchers.filter(({ endAt }) => !endAt), ...ending.sort((a, b) => endDay(a) - endDay(b))];
}
