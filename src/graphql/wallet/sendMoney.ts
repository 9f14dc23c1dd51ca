import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const RECIPIENT = graphql(`
  fragment WalletRecipientFields on WalletRecipient {
    id
    mobileNumber
    person
    selfieImage
  }
`);

export type WalletRecipient = ResultOf<typeof RECIPIENT>;

export const GET_ACCOUNT = graphql(
  `
    query getAccount($input: GetAccountInput) {
      getAccount(input: $input) {
        ...WalletRecipientFields
      }
    }
  `,
  [RECIPIENT],
);

export const POST_REQUEST_SEND_MONEY = graphql(`
  mutation postRequestSendMoney($input: PostRequestSendMoneyInput) {
    postRequestSendMoney(input: $input) {
      message
      requestSendMoneyId
      validator
    }
  }
`);

export const POST_SEND_MONEY = graphql(`
  mutation postSendMoney($input: PostSendMoneyInput) {
    postSendMoney(input: $input) {
      id
      amount
      refNo
      status
      sourceWalletId
      destinationWalletId
      sourcePersonId
      destinationPersonId
      transactionTypeId
    }
  }
`);
