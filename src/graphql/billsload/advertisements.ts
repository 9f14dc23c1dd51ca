import { graphql } from './tada';

export const GET_ADVERTISEMENTS = graphql(`
  query getAdvertisements($input: getAdvertisementsInput) {
    getAdvertisements(input: $input) {
      id
      title
      description
      type
      postingStartDate
      postingEndDate
      filename
      displayOrder
    }
  }
`);
