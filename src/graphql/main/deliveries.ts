import { DELIVERY_FIELDS } from './deliveryFields';
import { graphql } from './tada';

export const GET_DELIVERIES = graphql(
  `
    query getDeliveries($filter: deliveryFilter) {
      getDeliveries(filter: $filter) {
        ...DeliveryFields
      }
    }
  `,
  [DELIVERY_FIELDS],
);

export const GET_DELIVERIES_COUNT_BY_STATUS = graphql(`
  query getDeliveriesCountByStatus($filter: deliveryFilter) {
    getDeliveriesCountByStatus(filter: $filter) {
      status
      count
    }
  }
`);

export const GET_DELIVERY_BY_DELIVERY_ID = graphql(
  `
    query getDeliveryByDeliveryId($filter: GetDeliveryByDeliveryIdFilter) {
      getDeliveryByDeliveryId(filter: $filter) {
        ...DeliveryFields
      }
    }
  `,
  [DELIVERY_FIELDS],
);

export const GET_DELIVERY_CANCELLATION_CATEGORIES = graphql(`
  query getDeliveryCancellationCategories($filter: GetDeliveryCancellationCategoriesFilter!) {
    getDeliveryCancellationCategories(filter: $filter) {
      id
      name
    }
  }
`);

export const POST_DELIVERY_CANCELLATION = graphql(
  `
    mutation postDeliveryCancellation($input: PostDeliveryCancellationInput!) {
      postDeliveryCancellation(input: $input) {
        ...DeliveryFields
      }
    }
  `,
  [DELIVERY_FIELDS],
);

/** The consumer rates the rider. */
export const POST_DRIVER_DELIVERY_RATING = graphql(`
  mutation postDriverDeliveryRating($input: PostDriverDeliveryRatingInput!) {
    postDriverDeliveryRating(input: $input) {
      rating
      feedback
      createdAt
    }
  }
`);

/** The rider rates the consumer. */
export const POST_CONSUMER_DELIVERY_RATING = graphql(`
  mutation postConsumerDeliveryRating($input: PostConsumerDeliveryRatingInput!) {
    postConsumerDeliveryRating(input: $input) {
      rating
      feedback
      createdAt
    }
  }
`);

export const ON_DELIVERY_STATUS_CHANGE = graphql(
  `
    subscription onDeliveryStatusChange($input: OnDeliveryStatusChangeInput!) {
      onDeliveryStatusChange(input: $input) {
        message
        delivery {
          ...DeliveryFields
        }
      }
    }
  `,
  [DELIVERY_FIELDS],
);

export const ON_DELIVERY_ACCEPTED = graphql(
  `
    subscription onDeliveryAccepted($input: OnDeliveryAcceptedInput!) {
      onDeliveryAccepted(input: $input) {
        message
        delivery {
          ...DeliveryFields
        }
      }
    }
  `,
  [DELIVERY_FIELDS],
);
