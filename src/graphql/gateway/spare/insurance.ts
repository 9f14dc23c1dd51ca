import { graphql } from '../tada';

/** `INSU_GET_POLICY_QUOTATION` with the fees alone. */
export const INSU_GET_POLICY_QUOTATION_DELIVERY = graphql(`
  query INSU_getPolicyQuotation($input: INSU_getPolicyQuotationInput) {
    INSU_getPolicyQuotation(input: $input) {
      data {
        policyName
        providerFee
        insuranceFee
      }
      hash
    }
  }
`);
