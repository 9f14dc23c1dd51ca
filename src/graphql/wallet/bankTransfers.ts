import { graphql } from './tada';

export const INITIALIZE_BANK_TRANSFER = graphql(`
  mutation initializeBankTransfer($input: InitializeBankTransferInput) {
    initializeBankTransfer(input: $input) {
      message
      requestBankTransferId
      validator
    }
  }
`);

export const FINALIZE_BANK_TRANSFER = graphql(`
  mutation finalizeBankTransfer($input: FinalizeBankTransferInput) {
    finalizeBankTransfer(input: $input) {
      id
      referenceNumber
      amount
      providerServiceFee
      systemServiceFee
      refNo
      status
      createdAt
      transaction {
        refNo
      }
    }
  }
`);

export const GET_BANK_TRANSFER_FINAL_STATUS = graphql(`
  query getBankTransferFinalStatus($input: GetBankTransferFinalStatusInput) {
    getBankTransferFinalStatus(input: $input) {
      id
      referenceNumber
      amount
      status
      createdAt
      updatedAt
      details
      refNo
      providerServiceFee
      systemServiceFee
      transaction {
        id
        refNo
      }
      instapayLog {
        id
        status
        reasonCode
        errorDescription
        errorMessage
      }
    }
  }
`);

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
