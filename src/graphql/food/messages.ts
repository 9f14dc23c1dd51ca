import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const NOTIFICATION_FIELDS = graphql(`
  fragment NotificationFields on FoodNotification {
    id
    branchId
    shopId
    userId
    declinedBy
    orderStatus
    orderIsfor
    referenceNum
    status
    shopname
    refundTotal
  }
`);

export type FoodNotification = ResultOf<typeof NOTIFICATION_FIELDS>;

export const GET_ZARVIKFOOD_NOTIFICATIONS = graphql(
  `
    query getZarvikFoodNotifications($input: UserNotificationInput!) {
      getZarvikFoodNotifications(input: $input) {
        ...NotificationFields
      }
    }
  `,
  [NOTIFICATION_FIELDS],
);

/** Sends a message to support, although it is a query. */
export const POST_CONTACT_US = graphql(`
  query postContactUs($input: ContactUsInput!) {
    postContactUs(input: $input) {
      success
      message
    }
  }
`);
