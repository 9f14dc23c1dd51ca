import type { VariablesOf } from 'gql.tada';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { sendOnce } from '@/graphql/sendOnce';
import { GET_BANK_ACCOUNTS, POST_CASH_OUT_BANK_ACCOUNT } from '@/graphql/wallet/banks';

type NewAccount = NonNullable<VariablesOf<typeof POST_CASH_OUT_BANK_ACCOUNT>['input']>;

/** Creates the function that saves a bank account and returns its id. The service rejects one that is already saved. */
export function createAccountSaver() {
  return sendOnce(
    async (input: NewAccount) =>
      (await client.request(POST_CASH_OUT_BANK_ACCOUNT, { input })).postCashOutBankAccount.id,
    async ({ cashOutBankId, accountNumber, accountName, nickName }) =>
      (await client.request(GET_BANK_ACCOUNTS)).getBankAccounts.find(
        (account) =>
          account.bank.id === cashOutBankId &&
          account.accountNumber === accountNumber &&
          account.accountName === accountName &&
          (account.nickName ?? '') === (nickName ?? ''),
      )?.id,
  );
}
