import { print } from '@0no-co/graphql.web';
import type { TadaDocumentNode } from 'gql.tada';
import { GET_ALL_BILL_ITEMS } from '@/graphql/billsload/billers';
import { POST_ZARVIKWALLET_REQUEST_MONEY } from '@/graphql/billsload/payments';
import { GET_NETWORK_LOAD_ITEMS, GET_NETWORKS } from '@/graphql/billsload/spare/load';
import { GET_SHOPS_W_PROMOTIONS } from '@/graphql/food/shops';
import { GET_DELIVERIES } from '@/graphql/main/deliveries';
import { GET_TRIPS_CONSUMER } from '@/graphql/ride/trips';
import { GET_BANK_ACCOUNTS } from '@/graphql/wallet/banks';
import { GET_CASH_OUT_PROVIDERS } from '@/graphql/wallet/spare/cashOut';
import { DELIVERY_STATUS } from '../../../sandbox/delivery/records.ts';
import { linesOf } from '../../../sandbox/food/cart.ts';
import { ordersOf } from '../../../sandbox/food/orders.ts';
import { stockItemByKey } from '../../../sandbox/mall/products.ts';
import { rides } from '../../../sandbox/ride/index.ts';
import type { Sandbox } from '../../../sandbox/server.ts';
import { SHOPS } from '../../../sandbox/transfers/merchants.ts';
import { toPesos } from '../../../sandbox/world/ledger.ts';
import { type Person, signIn } from '../../../sandbox/world/people.ts';
import { accountOf } from '../../../sandbox/world/walletAccounts.ts';
import { ADOBO } from '../../harness/food.ts';
import { balanceOf, MARIA, personOf } from '../../harness/records.ts';

/** The person whose records are used for the parameters. */
export interface Owner {
  sandbox: Sandbox;
  person: Person;
}

/** Queries with the app's own document, so that the record has the fields that its screen would get. */
async function read<Data, Variables>(
  { sandbox, person }: Owner,
  service: string,
  document: TadaDocumentNode<Data, Variables>,
  variables?: Variables,
): Promise<Data> {
  const response = await fetch(`${sandbox.url}/${service}/graphql`, {
    method: 'POST',
    headers: {
      'content-type': 'application/json',
      authorization: `Bearer ${signIn(sandbox.world, person)}`,
      'x-api-key': rides.endpoints?.[0]?.apiKey ?? '',
    },
    body: JSON.stringify({ query: print(document), variables }),
  });
  const { data, errors } = await response.json();
  if (errors) throw new Error(errors[0].message);
  return data;
}

export async function pastRide(owner: Owner) {
  const { getTripsConsumer } = await read(owner, 'go', GET_TRIPS_CONSUMER, { input: { tag: 'COMPLETED' } });
  return { booking: getTripsConsumer[0]! };
}

export async function deliveredParcel(owner: Owner) {
  const filter = { zarConsumerId: owner.person.consumer?.id, status: DELIVERY_STATUS.delivered };
  return { delivery: (await read(owner, 'main', GET_DELIVERIES, { filter })).getDeliveries[0]! };
}

export async function ownWallet({ sandbox, person }: Owner) {
  return { zarvikWalletId: accountOf(sandbox.world, person).walletId };
}

export async function firstBiller(owner: Owner) {
  const { edges } = (await read(owner, 'billsload', GET_ALL_BILL_ITEMS, { input: {} })).getAllBillItems;
  return { billItemId: edges[0]!.node.id, billType: { name: 'Billers' } };
}

export async function reservedLoad(owner: Owner) {
  const { getNetworks } = await read(owner, 'billsload', GET_NETWORKS);
  const networkId = getNetworks.find(({ name }) => name === 'Isla Mobile')!.id;
  const items = await read(owner, 'billsload', GET_NETWORK_LOAD_ITEMS, { input: { networkId } });
  const loadDetails = items.getNetworkLoadItems[0]!;
  const totalAmount = Number(loadDetails.amount) + Number(loadDetails.commissionRateDetails.systemServiceFee);
  const details = { Load: loadDetails.name, Network: loadDetails.networkDetails.name };
  const input = { amount: totalAmount, note: 'Load Payment', transactionType: 'load', details };
  const answer = await read(owner, 'billsload', POST_ZARVIKWALLET_REQUEST_MONEY, { input });
  const { hash, data } = answer.postZarvikWalletRequestMoney;
  const payer = { zarwaBalance: balanceOf(owner.sandbox), mobileNumber: `0${MARIA}` };
  return { paymentSummary: { ...payer, loadDetails, totalAmount, hash, requestMoneyDetails: data } };
}

/** A cash-out provider, with the screen's other parameters. */
export function provider<Rest extends object>(name: 'BDO' | 'GCash', rest: Rest) {
  return async (owner: Owner) => {
    const { getCashOutProviders } = await read(owner, 'wallet', GET_CASH_OUT_PROVIDERS);
    return { ...rest, provider: getCashOutProviders.find((each) => each.name === name)! };
  };
}

export async function savedAccount(owner: Owner) {
  return { bankAccount: (await read(owner, 'wallet', GET_BANK_ACCOUNTS)).getBankAccounts[0]! };
}

export async function bankOfSavedAccount(owner: Owner) {
  return { bank: (await savedAccount(owner)).bankAccount.bank };
}

export const OLDER_GCASH_RECORD = {
  id: '1',
  mobileNumber: '09185550000',
  firstName: 'Carmela',
  middleName: null,
  lastName: 'Navarro',
  streetAddress: '12 Mabini Street',
  birthdate: '02-09-1988',
};

export async function scannedMaria({ sandbox }: Owner) {
  const { id } = accountOf(sandbox.world, personOf(sandbox));
  return { recipientInfo: { id, mobileNumber: `+63${MARIA}`, person: { firstName: 'Maria', lastName: 'Santos' } } };
}

export const SCANNED_SHOP = { ...SHOPS[0]!, qrCode: SHOPS[0]!.terminal.qrCode };

export async function foodPromotion(owner: Owner) {
  const input = { radius: 5, userLatitude: 14.5547, userLongitude: 121.0244 };
  return { item: (await read(owner, 'food', GET_SHOPS_W_PROMOTIONS, { input })).getPromoSections[0]! };
}

export async function filledCart({ sandbox, person }: Owner) {
  linesOf(sandbox.world, person).push({ ...ADOBO });
  return {};
}

export async function lastFoodOrder({ sandbox, person }: Owner) {
  return { referenceNum: ordersOf(sandbox.world, person)[0]!.reference };
}

function mug({ sandbox }: Owner) {
  const { id, name, price, store, pictures } = stockItemByKey(sandbox.world, 'mug');
  const product = { Id: id, itemname: name, price: toPesos(price), img: { filename: sandbox.url + pictures[0] } };
  return { product, shop: { id: store.id, shopname: store.name } };
}

export async function boughtMug(owner: Owner) {
  const { product, shop } = mug(owner);
  return { orderData: { product, productId: product.Id, referenceNum: 'ZM0001', shipping: { shop } } };
}

export async function mugToBuy(owner: Owner) {
  const { product, shop } = mug(owner);
  const item = { id: product.Id, product, shopId: shop.id, qty: 1, amount: product.price };
  return { type: 'single', data: [{ shop, data: [[item]] }], newCart: [], vouchers: [] };
}
