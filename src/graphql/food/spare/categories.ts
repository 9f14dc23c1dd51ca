import { CATEGORY_FIELDS } from '../categories';
import { graphql } from '../tada';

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
