import { expect, test, vi } from 'vitest';
import { RequestError } from '@/graphql/requestError';
import { AmountLimitHelper } from './AmountLimitHelper';

const request = vi.hoisted(() => vi.fn());
vi.mock('@/graphql/clients', () => ({ ZARVIK_WALLET_GRAPHQL_CLIENT: { request } }));

const rejection = (payload: Record<string, unknown>) =>
  new RequestError({ graphQLErrors: [{ message: 'No', payload }] });
const REACHED = { code: 'WALLET_LIMIT_REACHED', message: 'Too much' };

test.each([
  ["the user's limit", rejection(REACHED), false, ['Too much'], []],
  ["the recipient's limit", rejection({ ...REACHED, isRecipient: true }), false, [], ['Too much']],
  ['another rejection', rejection({ code: 'OTHER', message: 'No', isRecipient: true }), true, [''], []],
  ['no network', new RequestError({ networkError: new Error() }), true, [], []],
])('the check of an outgoing amount fails with %s', async (_, error, isAllowed, fieldErrors, prompts) => {
  request.mockRejectedValueOnce(error);
  const shown = { fieldErrors: [] as string[], prompts: [] as string[] };
  const result = await AmountLimitHelper.postCheckOutgoingLimit({
    amount: '100.50',
    setErrorMessage: (message) => shown.fieldErrors.push(message),
    setRecipientError: ({ promptMessage }) => shown.prompts.push(promptMessage),
  });
  expect({ result, ...shown }).toEqual({ result: isAllowed, fieldErrors, prompts });
  expect(JSON.stringify(request.mock.lastCall![1])).toBe('{"input":{"amount":100.5,"action":null}}');
});

test.each([
  [{ walletSize: 500 }, '9.70', ''],
  [{ walletSize: 500 }, '9.71', 'Max wallet size is reached. You can only cash-in another PHP 9.70.'],
  [{ incomingValueDailyLimit: 0, incomingValueMonthlyLimit: 495, walletSize: 500 }, '20', 'Incoming monthly limit'],
])('with the limits %j and a balance of 490.30, cashing in %s', (accountType, amount, messageStart) => {
  const zarwaAccount = { person: { accountType }, wallet: { balance: 490.3, creditCardBalance: 0 } };
  const message = AmountLimitHelper.checkAccountIncomingWalletLimit({ zarwaAccount, amount });
  expect(messageStart ? message.slice(0, messageStart.length) : message).toBe(messageStart);
});
