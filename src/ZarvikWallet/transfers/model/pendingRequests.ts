import { ZARVIK_WALLET_GRAPHQL_CLIENT as CLIENT } from '@/graphql/clients';
import { GET_REQUEST_MONEY_PENDING_RECEIVED, GET_REQUEST_MONEY_PENDING_SENT } from '@/graphql/wallet/moneyRequests';

export async function askRequests(isSent: boolean) {
  const edges = isSent
    ? (await CLIENT.request(GET_REQUEST_MONEY_PENDING_SENT)).getRequestMoneyPendingSent
    : (await CLIENT.request(GET_REQUEST_MONEY_PENDING_RECEIVED)).getRequestMoneyPendingReceived;
  return { edges, pageInfo: { hasNextPage: false } };
}
