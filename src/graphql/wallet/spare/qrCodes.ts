import { MERCHANT } from '../qrCodes';
import { graphql } from '../tada';

export const POST_GENERATE_ACCOUNT_QR_CODE = graphql(`
  mutation {
    postGenerateAccountQrCode {
      encryptedQRToken
    }
  }
`);

export const POST_VERIFY_MERCHANT_QR_CODE = graphql(
  `
    mutation postVerifyMerchantQrCode($input: PostVerifyMerchantQrCodeInput) {
      postVerifyMerchantQrCode(input: $input) {
        merchant {
          ...MerchantFields
        }
        branch {
          id
          branchCode
          branchName
          serviceFee
          wTax
        }
        terminal {
          id
          terminalCode
          terminalName
        }
        status
        message
      }
    }
  `,
  [MERCHANT],
);

export const POST_VERIFY_TRANSACTION_QR_CODE = graphql(`
  mutation postVerifyTransactionQrCode($input: PostVerifyTransactionQrCodeInput) {
    postVerifyTransactionQrCode(input: $input) {
      account {
        id
        mobileNumber
        status
        motherId
        person {
          id
          firstName
          middleName
          lastName
        }
      }
      QRInfo
    }
  }
`);
