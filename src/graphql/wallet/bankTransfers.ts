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
