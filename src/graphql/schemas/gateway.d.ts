/* eslint-disable */
/* prettier-ignore */

export type introspection_types = {
    'Boolean': unknown;
    'Float': unknown;
    'ID': unknown;
    'INSU_getPoliciesInput': { kind: 'INPUT_OBJECT'; name: 'INSU_getPoliciesInput'; isOneOf: false; inputFields: [{ name: 'tuid'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'ID'; ofType: null; }; }; defaultValue: null }, { name: 'referenceNumber'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; }; defaultValue: null }]; };
    'INSU_getPolicyQuotationInput': { kind: 'INPUT_OBJECT'; name: 'INSU_getPolicyQuotationInput'; isOneOf: false; inputFields: [{ name: 'amount'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'Float'; ofType: null; }; }; defaultValue: null }]; };
    'INSU_getPolicyStatusInput': { kind: 'INPUT_OBJECT'; name: 'INSU_getPolicyStatusInput'; isOneOf: false; inputFields: [{ name: 'currentDate'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'String'; ofType: null; }; }; defaultValue: null }, { name: 'insuranceReferenceNumber'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'String'; ofType: null; }; }; defaultValue: null }]; };
    'InsurancePolicy': { kind: 'OBJECT'; name: 'InsurancePolicy'; fields: { 'id': { name: 'id'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'ID'; ofType: null; }; } }; 'referenceNumber': { name: 'referenceNumber'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'String'; ofType: null; }; } }; 'tuid': { name: 'tuid'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'ID'; ofType: null; }; } }; }; };
    'Int': unknown;
    'PolicyQuotation': { kind: 'OBJECT'; name: 'PolicyQuotation'; fields: { 'data': { name: 'data'; type: { kind: 'OBJECT'; name: 'QuotedPolicy'; ofType: null; } }; 'hash': { name: 'hash'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; } }; }; };
    'PolicyStatus': { kind: 'OBJECT'; name: 'PolicyStatus'; fields: { 'message': { name: 'message'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; } }; 'policyStatus': { name: 'policyStatus'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; } }; 'success': { name: 'success'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'Int'; ofType: null; }; } }; }; };
    'Query': { kind: 'OBJECT'; name: 'Query'; fields: { 'INSU_getPolicies': { name: 'INSU_getPolicies'; type: { kind: 'LIST'; name: never; ofType: { kind: 'NON_NULL'; name: never; ofType: { kind: 'OBJECT'; name: 'InsurancePolicy'; ofType: null; }; }; } }; 'INSU_getPolicyQuotation': { name: 'INSU_getPolicyQuotation'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'OBJECT'; name: 'PolicyQuotation'; ofType: null; }; } }; 'INSU_getPolicyStatus': { name: 'INSU_getPolicyStatus'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'OBJECT'; name: 'PolicyStatus'; ofType: null; }; } }; }; };
    'QuotedPolicy': { kind: 'OBJECT'; name: 'QuotedPolicy'; fields: { 'createdAt': { name: 'createdAt'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; } }; 'insuranceFee': { name: 'insuranceFee'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'Float'; ofType: null; }; } }; 'isActive': { name: 'isActive'; type: { kind: 'SCALAR'; name: 'Boolean'; ofType: null; } }; 'isCustomized': { name: 'isCustomized'; type: { kind: 'SCALAR'; name: 'Boolean'; ofType: null; } }; 'maxValue': { name: 'maxValue'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'Float'; ofType: null; }; } }; 'minValue': { name: 'minValue'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'Float'; ofType: null; }; } }; 'policyName': { name: 'policyName'; type: { kind: 'NON_NULL'; name: never; ofType: { kind: 'SCALAR'; name: 'String'; ofType: null; }; } }; 'providerFee': { name: 'providerFee'; type: { kind: 'SCALAR'; name: 'Float'; ofType: null; } }; 'providerId': { name: 'providerId'; type: { kind: 'SCALAR'; name: 'ID'; ofType: null; } }; 'serviceFee': { name: 'serviceFee'; type: { kind: 'SCALAR'; name: 'Float'; ofType: null; } }; 'status': { name: 'status'; type: { kind: 'SCALAR'; name: 'Int'; ofType: null; } }; 'updatedAt': { name: 'updatedAt'; type: { kind: 'SCALAR'; name: 'String'; ofType: null; } }; }; };
    'String': unknown;
};

/** An IntrospectionQuery representation of your schema.
 *
 * @remarks
 * This is an introspection of your schema saved as a file by GraphQLSP.
 * It will automatically be used by `gql.tada` to infer the types of your GraphQL documents.
 * If you need to reuse this data or update your `scalars`, update `tadaOutputLocation` to
 * instead save to a .ts instead of a .d.ts file.
 */
export type introspection = {
  name: 'gateway';
  query: 'Query';
  mutation: never;
  subscription: never;
  types: introspection_types;
};

import * as gqlTada from 'gql.tada';
