import { getItem, setItem } from '@/platform/storage';

const TIMES = 'ESTIMATED_DELIVERY_TIME';
const SHOWN_RIDERS = 'show_rider_details';

/** Earlier versions of the app kept an estimate for each order; that of an order that is over is of no more use. */
export async function removeEstimatedDeliveryTime(referenceNum: string) {
  try {
    const stored = await getItem(TIMES);
    if (!stored) return;
    const { [referenceNum]: _, ...others } = JSON.parse(stored);
    await setItem(TIMES, JSON.stringify(others));
  } catch (fault) {
    console.log('[Food] Estimated times:', fault);
  }
}

/** Notes, once, that the rider of this order has been shown. */
export async function checkRiderDetails(referenceNum: string) {
  try {
    const shown: string[] = JSON.parse((await getItem(SHOWN_RIDERS)) ?? '[]');
    if (!shown.includes(referenceNum)) await setItem(SHOWN_RIDERS, JSON.stringify([...shown, referenceNum]));
  } catch (fault) {
    console.log('[Food] Shown riders:', fault);
  }
}
