import { graphql } from '../tada';

export const GET_ZARVIK_WALLET_BALANCE = graphql(`
  query {
    getZarvikWalletBalance {
      hasWallet
      balance
    }
  }
`);

export const UPDATE_GCASH_ACCOUNT = graphql(`
  mutation updateGCashAccount($input: UpdateGCashAccountInput!) {
    updateGCashAccount(input: $input) {
      message
    }
  }
`);
