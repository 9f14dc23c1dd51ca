import type { Key } from '@/graphql/mall/tada';
import { manilaTime } from '@/utils/manilaTime';

/** "2022-01-05 15:07:09" as "Jan 05, 2022 03:07 PM". */
export const FormatDateTime = (text: string) => manilaTime(text).format('MMM DD, YYYY hh:mm A');

export function ArrayCopy<Value>(value: Value): Value {
  return JSON.parse(JSON.stringify(value));
}

interface StoreEntry {
  store_id: Key;
  storeName: string;
  storeLogo?: string;
}

/** Groups the entries of a cart that is saved on the phone by store. The delivery's fee and dates are samples. */
export function MergeStoreProducts<Entry extends StoreEntry>(entries: Entry[]) {
  return entries
    .filter((entry, index) => entries.findIndex(({ store_id }) => store_id === entry.store_id) === index)
    .map(({ store_id, storeName, storeLogo }) => ({
      store_id,
      store: storeName,
      storeLogo: storeLogo ?? '',
      cart: entries.filter((entry) => entry.storeName === storeName),
      delivery_fee: 80,
      date_range_from: 'Jul 20',
      date_range_to: 'Jul 25',
    }));
}
