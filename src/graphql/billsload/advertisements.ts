import { graphql } from './tada';

/** The values of an advertisement's `type`. */
export const AD_TYPE = { highlight: '1', regular: '2' };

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
