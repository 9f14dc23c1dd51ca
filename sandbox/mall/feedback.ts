import type { Routes } from '../service.ts';
import { stateOf, type World } from '../world/index.ts';
import { type Customer, errorReply, signedRoutes, successReply } from './customers.ts';
import { stockItemById } from './products.ts';
import { type Store, storeById } from './stores.ts';

/** What a customer has said about stores and products. */
interface Feedback {
  followedStores: Set<Store>;
  /** The number of stars, by the order's reference and the product's id: "ZM480101 3101". */
  ratings: Map<string, number>;
}

const createFeedback = () => new Map<Customer, Feedback>();

export function feedbackOf(world: World, customer: Customer): Feedback {
  const feedbackByCustomer = stateOf(world, createFeedback);
  if (!feedbackByCustomer.has(customer))
    feedbackByCustomer.set(customer, { followedStores: new Set(), ratings: new Map() });
  return feedbackByCustomer.get(customer)!;
}

function changeFollowedStores(change: 'add' | 'delete', shopId: unknown, { followedStores }: Feedback) {
  const store = storeById(shopId);
  if (!store) return errorReply('There is no such store.');
  followedStores[change](store);
  return successReply();
}

export const feedbackRoutes: Routes = signedRoutes({
  follow_shop: ({ shopid }, customer, { world }) => changeFollowedStores('add', shopid, feedbackOf(world, customer)),
  unfollow_shop: ({ shopid }, customer, { world }) =>
    changeFollowedStores('delete', shopid, feedbackOf(world, customer)),
  set_product_rating: ({ productid, rating, reference_num }, customer, { world }) => {
    if (!stockItemById(world, productid)) return errorReply('There is no such product.');
    feedbackOf(world, customer).ratings.set(`${reference_num} ${productid}`, rating);
    return successReply();
  },
});
