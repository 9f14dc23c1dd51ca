import { graphql } from '../tada';

/** Like `INSU_GET_POLICY_QUOTATION`, but with little more than the fees. */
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
