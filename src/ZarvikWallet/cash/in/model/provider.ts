import { ZARVIK_WALLET_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { RequestError } from '@/graphql/requestError';
import { type CashInProvider, GET_CASH_IN_PROVIDERS } from '@/graphql/wallet/cashIn';

const NO_PROVIDER = new RequestError({ graphQLErrors: [{ message: 'There is no cash-in provider.' }] });

/** The first provider handles all cash-ins. */
export async function findProvider(): Promise<CashInProvider> {
  const [provider] = (await client.request(GET_CASH_IN_PROVIDERS, undefined, 'cache-if-fresh')).getCashInProviders;
  if (!provider) throw NO_PROVIDER;
  return provider;
}
