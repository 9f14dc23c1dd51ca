import type { VariablesOf } from 'gql.tada';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as CLIENT } from '@/graphql/clients';
import { sendOnce } from '@/graphql/sendOnce';
import { GET_BANK_ACCOUNTS, POST_CASH_OUT_BANK_ACCOUNT } from '@/graphql/wallet/banks';

type NewAccount = NonNullable<VariablesOf<typeof POST_CASH_OUT_BANK_ACCOUNT>['input']>;

/** The service refuses an account that it has already, so after a lost answer it is looked for in the list. */
export function accountSaver() {
  return sendOnce<NewAccount, [], unknown>(
    (input) => CLIENT.request(POST_CASH_OUT_BANK_ACCOUNT, { input }),
    async ({ cashOutBankId, accountNumber, accountName, nickName }) =>
      (await CLIENT.request(GET_BANK_ACCOUNTS)).getBankAccounts.find(
        (saved) =>
          saved.bank.id === cashOutBankId &&
          saved.accountNumber === accountNumber &&
          saved.accountName === accountName &&
          saved.nickName === nickName,
      ),
  );
}
