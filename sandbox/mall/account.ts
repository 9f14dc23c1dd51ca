import { createHash } from 'node:crypto';
import type { Resolvers, Routes, Visit } from '../service.ts';
import { stateOf, type World } from '../world/index.ts';
import { MARIA } from '../world/people.ts';
import { type Customer, done, ownCustomer, refused, restPath } from './customers.ts';
import { opinionsOf } from './opinions.ts';
import { productRecord, shopRecord, wareByKey } from './products.ts';

const MARIAS_FAVORITES = ['desk-fan', 'rice-cooker', 'teapot', 'headphones'];

const favoritesOf = (world: World, { person }: Customer) =>
  person.mobile.endsWith(MARIA) ? MARIAS_FAVORITES.map((key) => wareByKey(world, key)) : [];

function favoriteStores(world: World, customer: Customer) {
  const wares = favoritesOf(world, customer);
  return [...new Set(wares.map(({ store }) => store))].map((store) => ({
    id: store.id,
    shop: shopRecord(world, store),
    items: wares.filter((ware) => ware.store === store).map((ware) => ({ product: productRecord(world, ware) })),
  }));
}

const createInbox = (): { name: string; email: string; message: string }[] => [];
export const supportInbox = (world: World) => stateOf(world, createInbox);

/** A form turns line breaks into two characters, so blanks don't count. */
const messageSignature = (mobile: string, message: string) =>
  createHash('sha256')
    .update(`contact ${mobile} ${message.replace(/\s/g, '')}`)
    .digest('hex');

export const account: Resolvers = {
  getMyFavorites: ({ input }, call) => favoriteStores(call.world, ownCustomer(call, input.userId)),
  getMyFollowing: ({ input }, call) =>
    [...opinionsOf(call.world, ownCustomer(call, input.userId)).follows].map((store) => ({
      id: store.id,
      shop: shopRecord(call.world, store),
    })),
  postContactSupport: ({ input }, { person }) => ({ signature: messageSignature(person.mobile, input.message) }),
};

export const accountRoutes: Routes = {
  // The form sends two signatures. The second one is read here, and belongs to the message.
  [restPath('send_contact_message')]: (form: Record<string, string>, { world }: Visit) => {
    const { signature, name = '', email = '', contact_number = '', message = '' } = form;
    if (signature !== messageSignature(contact_number, message)) return refused('Invalid signature.');
    supportInbox(world).push({ name, email, message });
    return done();
  },
};
