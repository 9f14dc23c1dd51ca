import { pageOf } from '../cursorPage.ts';
import { type Call, type Resolvers, ServiceError } from '../service.ts';
import { type Entry, ledgerOf, toPesos } from '../world/ledger.ts';
import { accountOf, type WalletAccount } from '../world/walletAccounts.ts';

export const transactionResolvers: Resolvers = {
  getTransactionsPaginate: ({ input }, call) => transactionPage(call, input?.afterCursorId),

  getEnterpriseTransactionsPaginate: ({ input }, call) =>
    transactionPage(call, input.afterCursorId, ({ service }) => service === input.fatherName),

  getSendMoneyTransactionsPaginate({ input }, call) {
    const wanted = input.isScanQr === 'YES' ? 'scanQR' : 'sendMoney';
    return transactionPage(call, input.afterCursorId, ({ service }) => service === wanted);
  },

  getTransactionDetails({ input }, call) {
    const transaction = transactions(call).find(({ id }) => id === input.id);
    if (!transaction) throw new ServiceError('This transaction does not exist.');
    return transaction;
  },

  getTransactions(_, call) {
    const allTransactions = transactions(call);
    return { recentTransactions: allTransactions.slice(0, 5), allTransactions };
  },
};

function transactionPage(call: Call, afterCursorId?: string | null, filter?: (entry: Entry) => boolean) {
  const isOlder = afterCursorId ? ({ id }: { id: string }) => Number(id) < Number(afterCursorId) : null;
  const { rows, pageInfo } = pageOf(transactions(call, filter), isOlder);
  return { edges: rows.map((node) => ({ node, cursorId: node.id, cursorCreatedAt: node.createdAt })), pageInfo };
}

/** Newest first. */
function transactions({ world, person }: Call, filter: (entry: Entry) => boolean = () => true) {
  const account = accountOf(world, person);
  return ledgerOf(world)
    .history(account)
    .filter(filter)
    .map((entry) => transactionOf(account, entry));
}

function transactionOf(account: WalletAccount, entry: Entry) {
  const { id, reference, service, title, phrase, details, amount, createdAt } = entry;
  const { Status = 'Success', ...others } = details;
  const own = { WalletId: account.walletId, AccountId: account.id };
  const side = amount < 0 ? 'source' : 'destination';
  return {
    id,
    refNo: reference,
    name: title,
    phrase,
    transactionType: typeOf(entry),
    details,
    displayInfo: {
      'Service Reference Number': reference,
      ...others,
      Amount: `₱${toPesos(Math.abs(amount)).toLocaleString('en-PH', { minimumFractionDigits: 2 })}`,
      Date: createdAt.toLocaleString('en-PH', { timeZone: 'Asia/Manila', dateStyle: 'medium', timeStyle: 'short' }),
      Status,
    },
    amount: toPesos(Math.abs(amount)),
    status: Status,
    [`${side}WalletId`]: own.WalletId,
    [`${side}AccountId`]: own.AccountId,
    createdAt: createdAt.toISOString(),
    externalName: title,
    externalPhrase: phrase,
    externalReferenceNumber: reference,
    externalPayload: details,
    externalDetails: details,
    cashOut: service === 'cashOut' ? { provider: providerOf(details) } : null,
  };
}

const TYPES = {
  CASH_IN: 'Cash In',
  CASH_OUT: 'Cash Out',
  SEND_MONEY: 'Send Money',
  RECEIVE_MONEY: 'Receive Money',
  PAYMENT: 'Payment',
  REFUND: 'Refund',
};

function typeOf({ service, amount }: Entry) {
  const isIncome = amount > 0;
  const key = keyOf(service, isIncome);
  const name = TYPES[key];
  const id = String(Object.keys(TYPES).indexOf(key) + 1);
  const type = isIncome ? 'CREDIT' : 'DEBIT';
  return { id, name, key, type, isIncome, isRefund: key === 'REFUND', isPayment: key === 'PAYMENT' };
}

function keyOf(service: string, isIncome: boolean): keyof typeof TYPES {
  switch (service) {
    case 'cashIn':
      return 'CASH_IN';
    case 'cashOut':
    case 'fundTransfer':
      return 'CASH_OUT';
    case 'sendMoney':
    case 'scanQR':
    case 'requestMoney':
      return isIncome ? 'RECEIVE_MONEY' : 'SEND_MONEY';
    default:
      return isIncome ? 'REFUND' : 'PAYMENT';
  }
}

function providerOf({ Provider }: Record<string, string>) {
  return Provider ? { name: Provider, key: Provider.toLowerCase() } : null;
}
