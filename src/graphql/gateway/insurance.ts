import type { ResultOf, VariablesOf } from 'gql.tada';
import { graphql } from './tada';

/** `data` is null if no policy covers the value. Pass the `hash` to the request for a delivery's price. */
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

export type PolicyStatusResponse = ResultOf<typeof INSU_GET_POLICY_STATUS>;

export function isPolicyCancelled(response: PolicyStatusResponse | undefined): boolean {
  return response?.INSU_getPolicyStatus?.policyStatus === 'POLICY_CANCELLED';
}

/** The policies for which the user has filed a ticket. The screens show each of them as a ticket. */
export const INSU_GET_POLICIES = graphql(`
  query INSU_getPolicies($input: INSU_getPoliciesInput) {
    INSU_getPolicies(input: $input) {
      createdAt
      expiresAt
      updatedAt
      id
      referenceNumber
      tuid
      policyLimit {
        createdAt
        isActive
        isCustomize
        maxValue
        minValue
        policyName
        providerFee
        providerFeeType
        providerId
        serviceFee
        status
        updatedAt
      }
      policyIgloo {
        enterpriseReferenceNumber
        holderEmail
        holderMobileNumber
        holderName
        itemDeliveredAt
        itemName
        itemOrderedAt
        itemPickedUpAt
        orderValue
        policyNumber
        policyStatus
      }
      policyClaimIgloo {
        approvedAmount
        approvedReimburseAmount
        approvedRemarks
        claimAmount
        claimReason
        claimType
        contactNumber
        customerStatus
        damageDescription
        damageGoods
        email
        iglooStatus
        incompleteReason
        incompleteReasonOthers
        itemDescription
        itemReceiveDate
        lossConfirmation
        pendingReason
        pendingReasonIgloo
        pendingReasonOthers
        policyClaimNumber
        purchaseInvoice
        recipientAddress
        rejectReason
        senderAddress
        senderName
        zarvikStatus
      }
      policyTimestamp {
        approvedAt
        cancelAt
        claimedAt
        completedAt
        createdAt
        expireAt
        filedAt
        issuedAt
        processedAt
        rejectedAt
      }
      policyExternalId {
        deliveryId
        deliveryRefNum
      }
    }
  }
`);

export type InsurancePolicy = NonNullable<ResultOf<typeof INSU_GET_POLICIES>['INSU_getPolicies']>[number];

export const INSU_POLICY_CLAIM_CUSTOMER = graphql(`
  mutation INSU_PolicyClaimCustomer($input: INSU_PolicyClaimCustomerInput) {
    INSU_PolicyClaimCustomer(input: $input) {
      message
    }
  }
`);

export type ClaimInput = NonNullable<VariablesOf<typeof INSU_POLICY_CLAIM_CUSTOMER>['input']>;
