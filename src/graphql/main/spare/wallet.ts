import { graphql } from '../tada';

export const UPDATE_GCASH_ACCOUNT = graphql(`
  mutation updateGCashAccount($input: UpdateGCashAccountInput!) {
    updateGCashAccount(input: $input) {
      message
    }
  }
`);
