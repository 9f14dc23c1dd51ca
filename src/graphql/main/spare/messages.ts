import { graphql } from '../tada';

/** The notifications of one sub-app. */
export const GET_NOTIFICATIONS_BY_CLASSIFICATION = graphql(`
  query getNotificationsByClassification($input: GetNotificationsByClassification!) {
    getNotificationsByClassification(input: $input) {
      id
      title
      body
      classification
      type
      payload
      status
      createdAt
    }
  }
`);
