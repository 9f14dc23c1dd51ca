import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

export const GET_ADVERTISEMENTS = graphql(`
  query {
    getAdvertisements {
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
`);

export type Advertisement = ResultOf<typeof GET_ADVERTISEMENTS>['getAdvertisements'][number];
