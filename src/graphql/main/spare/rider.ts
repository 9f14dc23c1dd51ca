import { DELIVERY_FIELDS } from '../deliveryFields';
import { graphql } from '../tada';

export const PATCH_DELIVERY_DRIVER_CANCEL = graphql(
  `
    mutation patchDeliveryDriverCancel($input: PatchDeliveryDriverCancelInput!) {
      patchDeliveryDriverCancel(input: $input) {
        ...DeliveryFields
      }
    }
  `,
  [DELIVERY_FIELDS],
);

export const PATCH_DELIVERY_ON_THE_WAY_TO_SENDER = graphql(`
  mutation {
    patchDeliveryOnTheWayToSender(input: { delivery: {} }) {
      id
    }
  }
`);

export const ON_DELIVERY_DISPATCH = graphql(`
  subscription onDeliveryDispatch($userId: String!) {
    onDeliveryDispatch(userId: $userId) {
      delivery {
        id
        distance
        duration
        price
        senderStop {
          name
          formattedAddress
        }
        recipientStop {
          name
          formattedAddress
        }
      }
    }
  }
`);
