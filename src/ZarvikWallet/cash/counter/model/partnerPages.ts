import { afterName, type Cursors } from '@/common/lists/cursors';
import type { Position } from '@/common/lists/pager';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as CLIENT } from '@/graphql/clients';
import {
  type CashOutPartner,
  GET_CASH_OUT_PROVIDER_PARTNERS,
  GET_CASH_OUT_SEARCH_PROVIDER_PARTNERS,
} from '@/graphql/wallet/overTheCounter';

export async function askPartners() {
  const { getCashOutProviderPartners: edges } = await CLIENT.request(GET_CASH_OUT_PROVIDER_PARTNERS);
  return { edges, pageInfo: { endCursorId: null, hasNextPage: false } };
}

/** A partner as it is now. One that is gone stays what it was: the service refuses it. */
export async function readAgain(partner: CashOutPartner): Promise<CashOutPartner> {
  const { edges } = await askPartners();
  return edges.find(({ id }) => id === partner.id) ?? partner;
}

export async function searchPartners(search: string, position: Position<Cursors>) {
  const input = { search, ...afterName(position) };
  return (await CLIENT.request(GET_CASH_OUT_SEARCH_PROVIDER_PARTNERS, { input })).getCashOutSearchProviderPartners;
}
