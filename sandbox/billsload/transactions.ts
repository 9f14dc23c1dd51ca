import { pageAfter } from '../cursorPage.ts';
import type { Call, Resolvers } from '../service.ts';
import { type Person, stateOf, type World } from '../world/index.ts';
import { type Entry, toPesos } from '../world/ledger.ts';
import { fullName } from '../world/people.ts';
import { type Biller, feesOf, NO_COMMISSION } from './billers.ts';

/** The two values of the form: whose bill it is. */
export interface Destination {
  destinationNumber: string;
  destinationIdentifier: string;
}

/** What only the payment of a government fund carries. */
export interface Fund {
  transactionSSSBill?: unknown;
  transactionPagibigBill?: unknown;
}

interface ValidatedBill extends Destination {
  personId: string;
  biller: Biller;
  /** In centavos, without the fees. */
  amount: number;
}

export type BillsTransaction = ReturnType<typeof transactionOf>;

const STATUS = { SUCCESS: 1, PENDING: 2, FAILED: 3 } as const;

export const transactionResolvers: Resolvers = {
  getTransactions: ({ input }, call) => transactionsOf(call, input),
  getTransactionsByStatus: ({ input }, call) => transactionsOf(call, input),
  getTransactionsPaginate({ input }, call) {
    const { rows, pageInfo } = pageAfter(transactionsOf(call, input), input.afterCursorId);
    return { edges: rows.map((node) => ({ node })), pageInfo };
  },
};

export function billsOf(world: World) {
  return stateOf(world, createBills);
}

function createBills() {
  return { validated: new Map<string, ValidatedBill>(), transactions: [] as BillsTransaction[] };
}

/** Newest first. */
function transactionsOf({ world, person }: Call, { service, status = 'ALL' }: { service: string; status?: string }) {
  if (service !== 'BILLS') return [];
  const wanted = STATUS[status as keyof typeof STATUS];
  return billsOf(world)
    .transactions.filter((each) => each.zarUserId === person.id && (!wanted || each.status === wanted))
    .reverse();
}

interface Payment {
  person: Person;
  biller: Biller;
  destination: Destination;
  fund: Fund;
  /** In centavos, before the payment. */
  balance: number;
}

export function transactionOf(entry: Entry, { person, biller, destination, fund, balance }: Payment) {
  const { id, name, logo, descriptions, first, second, itemCode, fees } = biller;
  return {
    id: entry.id,
    referenceNumber: entry.reference,
    senderName: fullName(person),
    senderMobileNumber: person.mobile,
    ...destination,
    billerDetails: {
      id,
      name,
      logo,
      descriptions,
      firstFieldName: first.name,
      secondFieldName: second.name,
      itemCode,
    },
    senderWalletBalance: toPesos(balance),
    senderWalletEndingBalance: toPesos(balance + entry.amount),
    amount: toPesos(-entry.amount - feesOf(biller)),
    convenienceFee: toPesos(feesOf(biller)),
    discount: 0,
    type: 'BILLS',
    status: STATUS.SUCCESS as number,
    zarUserId: person.id,
    zarvikServiceCommission: 0,
    startUp: 0,
    ...NO_COMMISSION,
    systemServiceFee: fees?.system ?? 0,
    providerServiceFee: fees?.provider ?? 0,
    createdAt: entry.createdAt.toISOString(),
    ...fund,
  };
}
