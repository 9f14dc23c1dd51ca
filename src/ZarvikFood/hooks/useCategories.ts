import { GET_CATEGORIES_BY_LIMIT } from '@/graphql/food/categories';
import { useFoodPages } from './useFoodPages';

export function useCategories(filterSearch: number) {
  return useFoodPages(GET_CATEGORIES_BY_LIMIT, {
    input: { limit: 10, filterSearch },
    rowsOf: (data) => data.getCategoriesByLimit,
    endsAt: 'nothingNew',
  });
}
