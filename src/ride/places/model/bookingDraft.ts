import type { VoucherRecord } from '@/graphql/vouchers/vouchers';
import { store } from '@/store';
import { pickUpAtDefaultAddress, setDetails, setStop } from '../../shared/model/bookingState';

/**
 * For the page that opens the ride. Its first choice begins a booking; from then on all that was chosen stays, also for
 * somebody who comes back to the page, until it is booked or the page is left.
 */
export function createBookingDraft(voucher?: VoucherRecord) {
  let hasBegun = false;
  return {
    begin() {
      if (hasBegun) return;
      hasBegun = true;
      setDetails({ voucher });
      setStop('D', null);
    },
    /** The default address, which may have been edited since, unless another one was chosen. */
    presetPickUp() {
      const { origin } = store.getState().zarvikGo;
      if (!hasBegun || !origin || origin.isPreset) pickUpAtDefaultAddress();
    },
  };
}
