import type { Key } from '@/graphql/mall/tada';
import { AddressLines } from '@/ZarvikMall/addresses/components/AddressLines';

interface CompactAddressRowProps {
  item: { id: Key; full_name: string; contact_number: string; address: string; default: number };
  screen?: string;
}

/** For an address with the field names of the shop's REST service. */
export function CompactAddressRow({ item, screen }: CompactAddressRowProps) {
  return (
    <AddressLines
      name={`${item.full_name} ${item.id}`}
      isDefault={item.default === 1 && screen !== 'checkout'}
      contact={item.contact_number}
      address={item.address}
      isBold
    />
  );
}
