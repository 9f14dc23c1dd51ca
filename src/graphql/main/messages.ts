import type { ResultOf } from 'gql.tada';
import { NOTIFIED_DELIVERY_FIELDS } from './deliveryFields';
import { graphql } from './tada';

export const GET_NOTIFICATIONS = graphql(
  `
    query getNotifications($input: GetNotificationsInput!) {
      getNotifications(input: $input) {
        id
        title
        body
        classification
        type
        payload
        status
        createdAt
        zarUserId
        zarDeliveryId
        delivery {
          ...NotifiedDeliveryFields
        }
      }
    }
  `,
  [NOTIFIED_DELIVERY_FIELDS],
);

export type NotificationItem = ResultOf<typeof GET_NOTIFICATIONS>['getNotifications'][number];

export const GET_ANNOUNCEMENTS = graphql(`
  query getAnnouncements($filter: GetAnnouncementsFilter) {
    getAnnouncements(filter: $filter) {
      id
      header
      title
      body
      thumbnail
      image
      zarAnnouncementServiceId
      announcementService {
        serviceName
        key
        status
        createdAt
      }
      createdAt
    }
  }
`);

export type Announcement = ResultOf<typeof GET_ANNOUNCEMENTS>['getAnnouncements'][number];
