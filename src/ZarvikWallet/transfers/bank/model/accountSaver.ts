import type { VariablesOf } from 'gql.tada';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as CLIENT } from '@/graphql/clients';
import { sendOnce } from '@/graphql/sendOnce';
import { GET_BANK_ACCOUNTS, POST_CASH_OUT_BANK_ACCOUNT } from '@/graphql/wallet/banks';

type NewAccount = NonNullable<VariablesOf<typeof POST_CASH_OUT_BANK_ACCOUNT>['input']>;

/** Saves a bank account and returns its id. The service refuses one that it already has. */
export function accountSaver() {
  return sendOnce(
    async (input: NewAccount) =>
      (await CLIENT.request(POST_CASH_OUT_BANK_ACCOUNT, { input })).postCashOutBankAccount.id,
    async ({ cashOutBankId, accountNumber, accountName, nickName }) =>
      (await CLIENT.request(GET_BANK_ACCOUNTS)).getBankAccounts.find(
        (saved) =>
          saved.bank.id === cashOutBankId &&
          saved.accountNumber === accountNumber &&
          saved.accountName === accountName &&
          (saved.nickName ?? '') === (nickName ?? ''),
      )?.id,
  );
}
