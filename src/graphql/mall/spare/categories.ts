import { parse } from '@0no-co/graphql.web';

// An older form of the categories, which today's schema doesn't have: it can't be typed against it.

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
