import { graphql } from './tada';

export const GET_ADVERTISEMENT_CATEGORIES = graphql(`
  query {
    getAdvertisementCategories {
      id
      categoryType
      description
      bannerType
      status
      advertisement {
        id
        title
        description
        squareImage
        rectangleImage
        startDuration
        endDuration
        isHighlighted
        isPaid
      }
    }
  }
`);
