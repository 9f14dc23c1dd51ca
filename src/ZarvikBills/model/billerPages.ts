import { type Cursors, cursorByName, cursorByUpdate } from '@/common/lists/cursors';
import type { PagePosition } from '@/common/lists/pager';
import {
  type BillItemPage,
  GET_ALL_BILL_ITEMS,
  GET_BILL_ITEMS,
  GET_SEARCH_ALL_BILL_ITEMS,
  GET_SEARCH_BILL_ITEMS,
} from '@/graphql/billsload/billers';
import {
  type FavoriteBillPage,
  GET_FAVORITES_BILLS_ITEMS,
  GET_SEARCH_FAVORITE_BILLS,
} from '@/graphql/billsload/favorites';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as client } from '@/graphql/clients';

export async function getBillers(
  billTypeId: string | undefined,
  search: string,
  position: PagePosition<Cursors>,
): Promise<BillItemPage> {
  const cursor = cursorByName(position);
  if (!billTypeId) {
    if (search === '') return (await client.request(GET_ALL_BILL_ITEMS, { input: cursor })).getAllBillItems;
    return (await client.request(GET_SEARCH_ALL_BILL_ITEMS, { input: { ...cursor, search } })).getSearchAllBillItems;
  }
  const input = { ...cursor, billTypeId };
  if (search === '') return (await client.request(GET_BILL_ITEMS, { input })).getBillItemsPaginate;
  return (await client.request(GET_SEARCH_BILL_ITEMS, { input: { ...input, search } })).getSearchBillItemsPaginate;
}

export async function getFavorites(search: string, position: PagePosition<Cursors>): Promise<FavoriteBillPage> {
  if (search === '') {
    return (await client.request(GET_FAVORITES_BILLS_ITEMS, { input: cursorByUpdate(position) }))
      .getFavoriteBillsPaginate;
  }
  const input = { search, ...cursorByName(position) };
  return (await client.request(GET_SEARCH_FAVORITE_BILLS, { input })).getSearchFavoriteBillsPaginate;
}
