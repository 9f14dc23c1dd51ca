import { GET_TRANSACTIONS, type MallOrder } from '@/graphql/mall/orders';
import { sendOnce } from '@/graphql/sendOnce';
import { setItem } from '@/platform/storage';
import { storedList } from '@/platform/storage/storedList';
import { atSignOut } from '@/utils/sessionLife';
import type { MallCheckoutShopGroup } from '../../model/checkoutBody';
import { isSameId } from '../../model/format';
import { askShop } from '../../model/requests';
import { awaitsPayment, CANCELLED } from '../../orders/model/status';
import { itemsOf } from './money';

// The shop holds an order for the gateway unpaid, and nobody can cancel it. So whoever comes back from there without
// having paid goes there again with the order that stands, and not with a second one.

/** The shop's answer to an order. */
export interface Placed {
  order_status: string;
  order_reference_num: string;
}

export const PAID = 'Paid';
export const UNPAID = 'Waiting for Payment';

interface GatewayOrder {
  /** What makes it this order and no other, whichever way the gateway takes the money. */
  contents: string;
  groups: MallCheckoutShopGroup[];
}

export interface WaitingOrder extends GatewayOrder {
  placed: Placed;
}

/** Kept on the phone too: while somebody pays in their bank's app, phones may end this one. */
const KEY = 'ZarvikMallGatewayOrders';
let waiting: WaitingOrder[] | undefined;
/** The shop's records before the last order was sent. */
let earlier: readonly MallOrder[] = [];
let listed: readonly MallOrder[] = [];
let placeOnce = newPlacing();

atSignOut(() => {
  waiting = undefined;
  earlier = [];
  listed = [];
  placeOnce = newPlacing();
});

async function readWaiting(): Promise<WaitingOrder[]> {
  waiting ??= await storedList<WaitingOrder>(KEY, (order) => order?.contents && order.groups && order.placed);
  return waiting;
}

function keepWaiting(orders: WaitingOrder[]) {
  waiting = orders;
  setItem(KEY, JSON.stringify(orders)).catch((fault) => console.warn('[Shop] Gateway orders:', fault));
}

const readOrders = async () =>
  (await askShop(GET_TRANSACTIONS, { input: { refCom: '', filter: 0 } })).getActivities ?? [];

/** With several shops, each one's record has a number of its own behind that of the order. */
const withoutOwnNumber = (reference: string) => reference.replace(/-\d+$/, '');

function newPlacing() {
  return sendOnce(
    (_: GatewayOrder, send: () => Promise<Placed>) => {
      earlier = listed;
      return send();
    },
    async ({ groups }) => {
      const known = earlier.map(({ id }) => id);
      const fresh = (await readOrders()).filter((record) => awaitsPayment(record) && !known.includes(record.id));
      const records = groups.map((group) => fresh.find((record) => isRecordOf(group, record)));
      const reference = records.every(Boolean) && records[0]?.referenceNum;
      if (!reference) return undefined;
      const order_reference_num = groups.length > 1 ? withoutOwnNumber(reference) : reference;
      return { order_status: UNPAID, order_reference_num };
    },
  );
}

function isRecordOf(group: MallCheckoutShopGroup, { orders: { shopId, items } }: MallOrder): boolean {
  const pieces = itemsOf(group);
  const isIn = ({ id, qty }: (typeof pieces)[number]) =>
    items.some(({ productId, quantity }) => isSameId(productId, id) && quantity === qty);
  return isSameId(shopId, group.shop.id) && items.length === pieces.length && pieces.every(isIn);
}

/** To be asked before anything is ordered: the way back from the gateway may have been lost after the payment. */
export async function findPaidMeanwhile(goesToGateway: boolean): Promise<WaitingOrder | undefined> {
  const known = await readWaiting();
  if (!goesToGateway && known.length === 0) return undefined;
  listed = await readOrders();
  const recordsOf = ({ placed: { order_reference_num: reference } }: WaitingOrder) =>
    listed.filter(
      ({ referenceNum, status }) =>
        status.status !== CANCELLED && [referenceNum, withoutOwnNumber(referenceNum ?? '')].includes(reference),
    );
  // A paid one stays until it has been told of: whatever else is asked before may fail.
  const standing = known.filter((order) => recordsOf(order).length > 0);
  keepWaiting(standing);
  return standing.find((order) => !recordsOf(order).every(awaitsPayment));
}

/** Sends an order unless it waits at the gateway already. */
export async function placeForGateway(order: GatewayOrder, send: () => Promise<Placed>): Promise<Placed> {
  const former = (await readWaiting()).find(({ contents }) => contents === order.contents);
  if (former) return former.placed;
  const placed = await placeOnce(order, send);
  if (placed.order_status === UNPAID) keepWaiting([...(await readWaiting()), { ...order, placed }]);
  return placed;
}

/** The gateway has taken the money, or will at a counter. */
export function leaveGateway({ order_reference_num: reference }: Placed) {
  if (waiting) keepWaiting(waiting.filter(({ placed }) => placed.order_reference_num !== reference));
}
