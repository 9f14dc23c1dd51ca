import type { Resolvers } from './schema.d.ts';

export const SSS_MEMBERSHIP_TYPES = ['Self-Employed', 'Voluntary', 'Non-Working Spouse', 'Overseas Worker'].map(
  (description, index) => ({ id: String(index + 1), code: String(index + 1), description }),
);

export const PAGIBIG_PAYMENT_TYPES = [
  { description: 'Membership Savings', minAmount: 200 },
  { description: 'Modified Pag-IBIG II Savings', minAmount: 500 },
  { description: 'Short-Term Loan', minAmount: 100 },
  { description: 'Housing Loan', minAmount: 1000 },
].map((type, index) => ({ ...type, id: String(index + 1), code: String(index + 1) }));

export const fundResolvers: Resolvers = {
  getSSSMembershipTypes: () => SSS_MEMBERSHIP_TYPES,
  getPagibigPaymentTypes: () => PAGIBIG_PAYMENT_TYPES,
};
