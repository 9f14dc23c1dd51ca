import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

const QR_CODE = graphql(`
  fragment WalletQrCodeFields on WalletQrCode {
    id
    accountId
    qrCode
    amount
    status
  }
`);

export type WalletQrCode = ResultOf<typeof QR_CODE>;

export const MERCHANT = graphql(`
  fragment MerchantFields on Merchant {
    id
    merchantCode
    merchantName
    logo
    serviceFee
    paymentType
    wTax
  }
`);

export const POST_GENERATE_QR_CODE = graphql(`
  mutation postGenerateQRCode($input: PostGenerateQRCodeInput) {
    postGenerateQRCode(input: $input) {
      encryptedQRToken
    }
  }
`);

export const GET_ACCOUNT_QR_CODES = graphql(
  `
    query {
      getAccountQrCodes {
        ...WalletQrCodeFields
      }
    }
  `,
  [QR_CODE],
);

export const POST_VALIDATE_QR_CODE = graphql(
  `
    mutation postValidateQRCode($input: PostValidateQRCodeInput) {
      postValidateQRCode(input: $input) {
        terminal {
          id
          branchId
          terminalCode
          terminalName
          mobileNumber
          email
          qrCode
        }
        merchant {
          ...MerchantFields
        }
        branch {
          id
          merchantId
          merchant {
            ...MerchantFields
          }
          branchCode
          branchName
          serviceFee
          wTax
        }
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
            selfieImage
          }
        }
        QRInfo
        action
      }
    }
  `,
  [MERCHANT],
);
