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
import { balanceOf, MARIA, personOf } from '../../harness/sandbox.ts';

export interface Context {
  sandbox: Sandbox;
  /** The signed-in user, whose records are used for the parameters. */
  person: Person;
}

/** Sends a query of the app, so that the records have the fields that the screen would get. */
async function query<Data, Variables>(
  { sandbox, person }: Context,
  service: string,
  document: TadaDocumentNode<Data, Variables>,
  variables?: Variables,
): Promise<Data> {
  const response = await fetch(`${sandbox.url}/${service}/graphql`, {
    method: 'POST',
    headers: {
      'content-type': 'application/json',
      authorization: `Bearer ${signIn(sandbox.world, person)}`,
      // Of the services that are queried here, only that for rides requires a key.
      'x-api-key': rides.endpoints?.[0]?.apiKey ?? '',
    },
    body: JSON.stringify({ query: print(document), variables }),
  });
  const { data, errors } = await response.json();
  if (errors) throw new Error(errors[0].message);
  return data;
}

export async function pastRide(context: Context) {
  const { getTripsConsumer } = await query(context, 'go', GET_TRIPS_CONSUMER, { input: { tag: 'COMPLETED' } });
  return { booking: getTripsConsumer[0]! };
}

export async function deliveredParcel(context: Context) {
  const filter = { zarConsumerId: context.person.consumer?.id, status: DELIVERY_STATUS.delivered };
  return { delivery: (await query(context, 'main', GET_DELIVERIES, { filter })).getDeliveries[0]! };
}

export async function userWallet({ sandbox, person }: Context) {
  return { zarvikWalletId: accountOf(sandbox.world, person).walletId };
}

export async function firstBiller(context: Context) {
  const { edges } = (await query(context, 'billsload', GET_ALL_BILL_ITEMS, { input: {} })).getAllBillItems;
  return { billItemId: edges[0]!.node.id, billType: { name: 'Billers' } };
}

export async function reservedLoad(context: Context) {
  const { getNetworks } = await query(context, 'billsload', GET_NETWORKS);
  const networkId = getNetworks.find(({ name }) => name === 'Isla Mobile')!.id;
  const items = await query(context, 'billsload', GET_NETWORK_LOAD_ITEMS, { input: { networkId } });
  const loadDetails = items.getNetworkLoadItems[0]!;
  const totalAmount = Number(loadDetails.amount) + Number(loadDetails.commissionRateDetails.systemServiceFee);
  const details = { Load: loadDetails.name, Network: loadDetails.networkDetails.name };
  const input = { amount: totalAmount, note: 'Load Payment', transactionType: 'load', details };
  const response = await query(context, 'billsload', POST_ZARVIKWALLET_REQUEST_MONEY, { input });
  const { hash, data } = response.postZarvikWalletRequestMoney;
  const payer = { zarwaBalance: balanceOf(context.sandbox), mobileNumber: `0${MARIA}` };
  return { paymentSummary: { ...payer, loadDetails, totalAmount, hash, requestMoneyDetails: data } };
}

/** A cash-out provider, together with the other parameters of the screen. */
export function cashOutProvider<Others extends object>(name: 'BDO' | 'GCash', otherParams: Others) {
  return async (context: Context) => {
    const { getCashOutProviders } = await query(context, 'wallet', GET_CASH_OUT_PROVIDERS);
    return { ...otherParams, provider: getCashOutProviders.find((provider) => provider.name === name)! };
  };
}

export async function savedAccount(context: Context) {
  return { bankAccount: (await query(context, 'wallet', GET_BANK_ACCOUNTS)).getBankAccounts[0]! };
}

export async function bankOfSavedAccount(context: Context) {
  return { bank: (await savedAccount(context)).bankAccount.bank };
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

export async function scannedMaria({ sandbox }: Context) {
  const { id } = accountOf(sandbox.world, personOf(sandbox));
  return { recipientInfo: { id, mobileNumber: `+63${MARIA}`, person: { firstName: 'Maria', lastName: 'Santos' } } };
}

export const SCANNED_SHOP = { ...SHOPS[0]!, qrCode: SHOPS[0]!.terminal.qrCode };

export async function foodPromotion(context: Context) {
  const input = { radius: 5, userLatitude: 14.5547, userLongitude: 121.0244 };
  return { item: (await query(context, 'food', GET_SHOPS_W_PROMOTIONS, { input })).getPromoSections[0]! };
}

export async function filledCart({ sandbox, person }: Context) {
  linesOf(sandbox.world, person).push({ ...ADOBO });
  return {};
}

export async function lastFoodOrder({ sandbox, person }: Context) {
  return { referenceNum: ordersOf(sandbox.world, person)[0]!.reference };
}

function mug({ sandbox }: Context) {
  const { id, name, price, store, pictures } = stockItemByKey(sandbox.world, 'mug');
  const product = { Id: id, itemname: name, price: toPesos(price), img: { filename: sandbox.url + pictures[0] } };
  return { product, shop: { id: store.id, shopname: store.name } };
}

export async function boughtMug(context: Context) {
  const { product, shop } = mug(context);
  return { orderData: { product, productId: product.Id, referenceNum: 'ZM0001', shipping: { shop } } };
}

export async function mugToBuy(context: Context) {
  const { product, shop } = mug(context);
  const item = { id: product.Id, product, shopId: shop.id, qty: 1, amount: product.price };
  return { type: 'single', data: [{ shop, data: [[item]] }], newCart: [], vouchers: [] };
}
