import { graphql } from '../tada';

export const POST_INITIAL_MANUAL_BANK_TRANSFER = graphql(`
  mutation postInitialManualBankTransfer($input: PostInitialManualBankTransferInput) {
    postInitialManualBankTransfer(input: $input) {
      validator
      message
      status
    }
  }
`);

export const GET_MANUAL_BANK_TRANSFER_SERVICE_FEE = graphql(`
  query getManualBankTransferServiceFee {
    getManualBankTransferServiceFee {
      systemFee
      providerFee
    }
  }
`);

export const POST_MANUAL_BANK_TRANSFER = graphql(`
  mutation postManualBankTransfer($input: PostManualBankTransferInput) {
    postManualBankTransfer(input: $input) {
      id
      cashOutId
      transactionId
      senderAccountName
      senderAccountNumber
      recipientAccountName
      recipientAccountNumber
      status
      amount
      dateDeposited
      bankReferenceNumber
      coReferenceNumber
      remarks
      remarksId
      createdAt
      updatedAt
    }
  }
`);
