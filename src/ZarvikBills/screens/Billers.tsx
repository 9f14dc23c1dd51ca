import type { Position } from '@/common/lists/pager';
import { SearchablePages } from '@/common/lists/SearchablePages';
import { useParams } from '@/common/navigation/hooks';
import { useHeader } from '@/common/presets/billsload/useHeader';
import {
  type BillItemPage,
  GET_ALL_BILL_ITEMS,
  GET_BILL_ITEMS,
  GET_SEARCH_ALL_BILL_ITEMS,
  GET_SEARCH_BILL_ITEMS,
} from '@/graphql/billsload/billers';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as CLIENT } from '@/graphql/clients';
import { BillerRow } from '../components/BillerRow';
import { useOpenBiller } from '../hooks/useOpenBiller';

/** The billers of one type, or all of them. */
export function Billers() {
  const { billType } = useParams<'ZarvikBiller'>();
  useHeader({ title: billType.name });
  const open = useOpenBiller();
  return (
    <SearchablePages
      ask={(search, { after }: Position<BillItemPage['pageInfo']>) => getBillers(billType.id, search, after)}
      placeholder="What bill do you have to pay?"
      empty={{
        imageSrc: require('../assets/images/empty-screens/empty-list.png'),
        label: 'No Biller Found',
        message: 'There is no assigned biller at the moment.',
      }}
      emptySearch="Try to search something similar."
      renderRow={({ node }) => (
        <BillerRow biller={node} form={{ billItemId: node.id, billType, itemCode: node.itemCode }} open={open} />
      )}
    />
  );
}

async function getBillers(
  billTypeId: string | undefined,
  search: string,
  after?: BillItemPage['pageInfo'],
): Promise<BillItemPage> {
  const cursor = { afterCursorId: after?.endCursorId ?? null, afterCursorName: after?.endCursorName ?? null };
  if (!billTypeId) {
    if (search === '') return (await CLIENT.request(GET_ALL_BILL_ITEMS, { input: cursor })).getAllBillItems;
    return (await CLIENT.request(GET_SEARCH_ALL_BILL_ITEMS, { input: { ...cursor, search } })).getSearchAllBillItems;
  }
  const input = { ...cursor, billTypeId };
  if (search === '') return (await CLIENT.request(GET_BILL_ITEMS, { input })).getBillItemsPaginate;
  return (await CLIENT.request(GET_SEARCH_BILL_ITEMS, { input: { ...input, search } })).getSearchBillItemsPaginate;
}
