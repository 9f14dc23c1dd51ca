import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

export const GET_TOP_CATEGORIES = graphql(`
  query getTopCategories {
    getTopCategories {
      parentImg
      parentIcon
      parentCategoryName
      image
      subCategories {
        id
        categoryName
      }
    }
  }
`);

export const GET_FULL_CATEGORIES = graphql(`
  query getCategories {
    getCategories {
      parentImg
      parentIcon
      parentCategoryName
      image
      subCategories {
        id
        categoryName
      }
    }
  }
`);

export type MallCategory = NonNullable<ResultOf<typeof GET_FULL_CATEGORIES>['getCategories']>[number];
