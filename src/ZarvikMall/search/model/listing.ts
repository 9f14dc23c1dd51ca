import type { MallProduct } from '@/graphql/mall/products';
import { ReplaceHtmlEntities } from '@/ZarvikMall/model/format';
import type { ProductQuery } from '@/ZarvikMall/model/listings';
import type { SearchParams } from '../routes';

/** What the grid shows: the top products, a search, or given products that are followed by a search. */
export type Listing =
  | { kind: 'top' }
  | { kind: 'search'; query: ProductQuery }
  | { kind: 'given'; query: ProductQuery; products: readonly MallProduct[] };

/** The text of the route for the search field. Decodes it, because the names of categories contain HTML entities. */
export const textOfRoute = (params?: SearchParams) => ReplaceHtmlEntities(params?.searchValue);

/** Undefined for a category without an id, because the shop can then only search for its name. */
function originOf({ origin, categoryId }: SearchParams): string | undefined {
  return origin === 'category' && categoryId == null ? undefined : origin;
}

function queryOfRoute(params: SearchParams): ProductQuery {
  const origin = originOf(params);
  return { search: origin ? '' : textOfRoute(params), origin: origin ?? 'all', category: params.categoryId ?? null };
}

export function listingOfRoute(params: SearchParams): Listing | undefined {
  if (params.origin === 'suggestion') return { kind: 'top' };
  if (params.origin === 'relevant') return { kind: 'given', query: queryOfRoute(params), products: params.data ?? [] };
  return params.searchValue ? { kind: 'search', query: queryOfRoute(params) } : undefined;
}

export function listingOfText(
  search: string,
  from: 'keyboard' | 'history' | 'suggestion',
  params: SearchParams,
): Listing {
  const category = params.categoryId ?? null;
  const query = {
    keyboard: search === textOfRoute(params) ? queryOfRoute(params) : { search, origin: 'all' },
    history: { search, origin: 'all', category },
    suggestion: { search, origin: originOf(params) ?? 'all', category },
  }[from];
  return { kind: 'search', query };
}
