import { graphql } from '../tada';

export const GET_FAVORITE_BILLS = graphql(`
  query {
    getFavoriteBills {
      id
      billItemId
      billItem {
        descriptions
        logo
        itemCode
        billType {
          name
        }
      }
      firstFieldValue
      secondFieldValue
    }
  }
`);
