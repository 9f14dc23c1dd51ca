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

/** Of an older form of the categories, which today's schema doesn't have. */
export const GET_RAW_CATEGORIES = graphql(`
  query getCategories {
    getCategories {
      parentId
      parentCategory
      parentIcon {
        raw
        name
      }
    }
  }
`);

/** Of an older form of the categories, which today's schema doesn't have. */
export const GET_CATEGORIES = graphql(`
  query {
    getCategories {
      categoryName
      image {
        filename
      }
    }
  }
`);
