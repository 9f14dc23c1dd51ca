import type { VariablesOf } from 'gql.tada';
import { GET_TOP_PRODUCTS, type MallProduct, SEARCH_PRODUCT } from '@/graphql/mall/products';
import { fetchFromMall, PAGE_SIZE } from './requests';

export type ProductQuery = NonNullable<VariablesOf<typeof SEARCH_PRODUCT>['input']>;

export const productId = ({ Id }: MallProduct) => String(Id);

export async function fetchTopProducts(offset: number, refCom: string): Promise<MallProduct[]> {
  return (await fetchFromMall(GET_TOP_PRODUCTS, { input: { offset, limit: PAGE_SIZE, refCom } })).getTopProducts ?? [];
}

export async function searchProducts(query: ProductQuery, offset: number, refCom: string): Promise<MallProduct[]> {
  const input = { ...query, offset, limit: PAGE_SIZE, refCom };
  return (await fetchFromMall(SEARCH_PRODUCT, { input })).searchProduct ?? [];
}
