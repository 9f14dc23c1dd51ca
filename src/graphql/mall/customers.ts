import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

export const GET_CUSTOMER_IF_EXIST = graphql(`
  query getCustomerIfExist($input: GetCustomerIfExistInput) {
    getCustomerIfExist(input: $input) {
      appSignature
      walletSignature
      id
      userId
      firstName
      lastName
      email
      address1
      addresses {
        id
        address
        landmark
        defaultAdd
      }
      cartCount
    }
  }
`);

/** The signatures are credentials for the shop's forms. Without an `id`, the user isn't a customer yet. */
export type CustomerRecord = NonNullable<ResultOf<typeof GET_CUSTOMER_IF_EXIST>['getCustomerIfExist']>;

export const POST_CONTACT_SUPPORT = graphql(`
  mutation postContactSupport($input: PostContactSupportInput) {
    postContactSupport(input: $input) {
      signature
    }
  }
`);
