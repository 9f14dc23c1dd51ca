import { GET_CATEGORIES_BY_LIMIT } from '@/graphql/food/categories';
import { categories } from '../model/homeLists';
import { useFoodPages } from './useFoodPages';

export function useCategories(filterSearch?: number) {
  return useFoodPages(GET_CATEGORIES_BY_LIMIT, {
    input: categories(filterSearch),
    rowsOf: (data) => data.getCategoriesByLimit,
    endsAt: 'nothingNew',
  });
}
