import { graphql } from '../tada';

export const PATCH_CASH_OUT_BANK_ACCOUNT = graphql(`
  mutation patchCashOutBankAccount($input: PatchCashOutBankAccountInput) {
    patchCashOutBankAccount(input: $input) {
      message
    }
  }
`);
