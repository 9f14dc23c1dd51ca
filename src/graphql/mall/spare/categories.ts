import { parse } from '@0no-co/graphql.web';

// These queries request an older format of the categories. The schema no longer has it, so they aren't type-checked.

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
