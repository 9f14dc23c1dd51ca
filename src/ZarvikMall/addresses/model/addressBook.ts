import type { MallAddress } from '@/graphql/mall/addresses';
import type { Key } from '@/graphql/mall/tada';
import { emitMallEvent } from '../../model/events';
import { ApiCall, isDoneOrTold } from '../../model/rest';

export const MOST_ADDRESSES = 10;

export const isDefault = ({ defaultAdd }: Pick<MallAddress, 'defaultAdd'>) => defaultAdd === 1;

export function defaultFirst(addresses: readonly MallAddress[]): readonly MallAddress[] {
  const first = addresses.findLast(isDefault);
  return first ? [first, ...addresses.filter((address) => address !== first)] : addresses;
}

/** Says whether it is done; a toast has told why not. */
export async function changeAddress(endpoint: 'save_address' | 'update_address' | 'delete_address', payload: object) {
  const isDone = isDoneOrTold(await ApiCall(endpoint, payload, true));
  if (isDone) emitMallEvent('refreshCheckoutData');
  return isDone;
}

export const deleteAddress = (id: Key) => changeAddress('delete_address', { address_id: String(id) });
