import { parse } from '@0no-co/graphql.web';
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

/** Of an older form of the categories, which today's schema doesn't have: it can't be typed against it. */
export const GET_RAW_CATEGORIES = parse(`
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

/** Of an older form of the categories, which today's schema doesn't have: it can't be typed against it. */
export const GET_CATEGORIES = parse(`
  query {
    getCategories {
      categoryName
      image {
        filename
      }
    }
  }
`);
