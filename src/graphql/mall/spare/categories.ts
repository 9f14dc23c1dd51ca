import { parse } from '@0no-co/graphql.web';

// These ask for an older form of the categories. Today's schema doesn't have it, so it can't check them.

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
