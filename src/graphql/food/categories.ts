import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

export const CATEGORY_FIELDS = graphql(`
  fragment CategoryFields on FoodCategory {
    id
    categoryName
    categoryCode
    filename
  }
`);

export type FoodCategory = ResultOf<typeof CATEGORY_FIELDS>;

export const GET_CATEGORIES_BY_LIMIT = graphql(
  `
    query getCategoriesByLimit($input: GetCategoriesByLimitInput) {
      getCategoriesByLimit(input: $input) {
        ...CategoryFields
      }
    }
  `,
  [CATEGORY_FIELDS],
);
