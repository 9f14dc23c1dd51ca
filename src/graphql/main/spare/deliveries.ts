import { DELIVERY_FIELDS } from '../deliveryFields';
import { graphql } from '../tada';

export const PATCH_DELIVERY_CUSTOMER_CANCEL = graphql(
  `
    mutation patchDeliveryCustomerCancel($input: PatchDeliveryCustomerCancelInput!) {
      patchDeliveryCustomerCancel(input: $input) {
        ...DeliveryFields
      }
    }
  `,
  [DELIVERY_FIELDS],
);

export const PATCH_DELIVERY_DELETE = graphql(`
  mutation patchDeliveryDelete($input: PatchDeliveryDeleteInput!) {
    patchDeliveryDelete(input: $input)
  }
`);
