import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const CATEGORY_FIELDS = graphql(`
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

export const GET_CATEGORIES = graphql(`
  query getCategories($input: CategoryInput) {
    getCategories(input: $input) {
      id
      categoryName
      categoryCode
    }
  }
`);

export const GET_CATEGORIES_BY_PRODUCT = graphql(
  `
    query getCategoriesByProduct($input: GetCategoriesByProductInput) {
      getCategoriesByProduct(input: $input) {
        ...CategoryFields
      }
    }
  `,
  [CATEGORY_FIELDS],
);

export const POST_CATEGORY_SEARCH_COUNTER = graphql(`
  query postCategorySearchCounter($input: PostCategorySearchCounterInput) {
    postCategorySearchCounter(input: $input) {
      status
      message
    }
  }
`);
