import type { ResultOf } from 'gql.tada';
import { graphql } from './tada';

/** `data` is null for a value that no policy covers. The booking sends the `hash` on with its quotation. */
export const INSU_GET_POLICY_QUOTATION = graphql(`
  query INSU_getPolicyQuotation($input: INSU_getPolicyQuotationInput) {
    INSU_getPolicyQuotation(input: $input) {
      data {
        createdAt
        isActive
        isCustomized
        maxValue
        minValue
        policyName
        providerFee
        providerId
        serviceFee
        status
        updatedAt
        insuranceFee
      }
      hash
    }
  }
`);

export const INSU_GET_POLICY_STATUS = graphql(`
  query INSU_getPolicyStatus($input: INSU_getPolicyStatusInput) {
    INSU_getPolicyStatus(input: $input) {
      success
      message
      policyStatus
    }
  }
`);

export type PolicyStatusAnswer = ResultOf<typeof INSU_GET_POLICY_STATUS>;

export function isPolicyCancelled(answer: PolicyStatusAnswer | undefined): boolean {
  return answer?.INSU_getPolicyStatus.policyStatus === 'POLICY_CANCELLED';
}

/** The policies for which a ticket was filed. */
export const INSU_GET_POLICIES = graphql(`
  query INSU_getPolicies($input: INSU_getPoliciesInput) {
    INSU_getPolicies(input: $input) {
      id
      referenceNumber
      tuid
    }
  }
`);
