type Id = string | number;

interface CartKey {
  item_id: Id;
  variation?: unknown;
}

export type CartEntry = CartKey & { qty: number; [field: string]: unknown };

export type ShopAddress = { id: Id; defaultAdd: 0 | 1; [field: string]: unknown };
export type FollowedStore = { id: Id; [field: string]: unknown };
type FavoriteItem = { Id: Id; [field: string]: unknown };
type FavoriteShop = { id: Id; [field: string]: unknown };
export interface FavoriteGroup {
  shop: FavoriteShop;
  items: FavoriteItem[];
}
export type ShopNotification = Record<string, unknown>;

export type CartAction = { type: 'CREATE_MY_CART_SESSION' } & (
  | { action: 'set' | 'removeItems'; payload: CartEntry[] }
  | { action: 'push'; payload: CartEntry }
  | { action: 'clearAll' }
  | { action: 'DeleteMultiple'; payload: CartKey[] }
  | { action: 'DeleteSingle'; payload: CartKey }
  | { action: 'UpdateQuantity'; payload: CartKey & { qty: number } }
);

export type NotificationsAction = { type: 'CREATE_NOTIFICATIONS_SESSION' } & (
  | { action: 'set'; payload: ShopNotification[] }
  | { action: 'push'; payload: ShopNotification }
  | { action: 'read'; payload?: unknown }
);

export type SearchHistoryAction = { type: 'CREATE_SEARCH_HISTORY_SESSION' } & (
  | { action: 'set'; payload: string[] }
  | { action: 'push'; payload: string }
  /** Keeps only this many of the newest texts. */
  | { action: 'pop'; payload: number }
  | { action: 'clear' }
);

export type FollowingAction = { type: 'ZARVIK_MY_FOLLOWING' } & (
  | { action: 'set'; payload: FollowedStore[] }
  | { action: 'follow' | 'unfollow'; payload: FollowedStore }
);

export type FavoritesAction = { type: 'ZARVIK_MY_FAVORITES' } & (
  | { action: 'set'; payload: FavoriteGroup[] }
  | { action: 'add' | 'delete'; payload: { shop: FavoriteShop; item: FavoriteItem } }
);

export type AddressesAction = { type: 'ZARVIKMALL_USER_ADDRESS' } & (
  | { action: 'set'; payload: ShopAddress[] }
  | { action: 'add' | 'update'; payload: ShopAddress }
  | { action: 'changeDefault' | 'remove'; payload: Id }
);

/** The services send some ids as numbers and others as texts. */
function sameId(one: Id, other: Id): boolean {
  return String(one) === String(other);
}

function lastIndexOf(ids: Id[], id: Id): number {
  return ids.map(String).lastIndexOf(String(id));
}

/** The cart can hold several variations of an item. Finds the one that is asked for, or else the first. */
function cartIndex(cart: CartEntry[], { item_id, variation }: CartKey): number {
  const first = cart.findIndex((entry) => sameId(entry.item_id, item_id));
  if (variation === undefined) return first;
  const exact = cart.findIndex((entry) => sameId(entry.item_id, item_id) && entry.variation === variation);
  return exact >= 0 ? exact : first;
}

export function changeCart(cart: CartEntry[], change: CartAction): CartEntry[] {
  switch (change.action) {
    case 'set':
    case 'removeItems':
      return change.payload;
    case 'push':
      return pushToCart(cart, change.payload).reverse();
    case 'clearAll':
      return [];
    case 'DeleteMultiple':
      return change.payload.reduce((rest, key) => without(rest, cartIndex(rest, key)), cart);
    case 'DeleteSingle':
      return without(cart, cartIndex(cart, change.payload));
    case 'UpdateQuantity': {
      const index = cartIndex(cart, change.payload);
      return cart.map((entry, at) => (at === index ? { ...entry, qty: change.payload.qty } : entry));
    }
    default:
      return cart;
  }
}

function pushToCart(cart: CartEntry[], added: CartEntry): CartEntry[] {
  const isSame = (entry: CartEntry) => entry.item_id === added.item_id && entry.variation === added.variation;
  if (!cart.some(isSame)) return [...cart, added];
  return cart.map((entry) => (isSame(entry) ? { ...entry, qty: entry.qty + added.qty } : entry));
}

export function changeNotifications(list: ShopNotification[], change: NotificationsAction): ShopNotification[] {
  switch (change.action) {
    case 'set':
      return change.payload;
    case 'push':
      return [...list, change.payload];
    case 'read':
      return list.slice(1);
    default:
      return list;
  }
}

export function changeSearchHistory(texts: string[], change: SearchHistoryAction): string[] {
  switch (change.action) {
    case 'set':
      return change.payload;
    case 'push':
      return texts.includes(change.payload) ? texts : [change.payload, ...texts];
    case 'pop':
      return texts.slice(0, change.payload);
    case 'clear':
      return [];
    default:
      return texts;
  }
}

export function changeFollowing(stores: FollowedStore[], change: FollowingAction): FollowedStore[] {
  switch (change.action) {
    case 'set':
      return change.payload;
    case 'follow':
      return [...stores, change.payload];
    case 'unfollow':
      return without(
        stores,
        lastIndexOf(
          stores.map(({ id }) => id),
          change.payload.id,
        ),
      );
    default:
      return stores;
  }
}

export function changeFavorites(groups: FavoriteGroup[], change: FavoritesAction): FavoriteGroup[] {
  if (change.action === 'set') return change.payload;
  if (change.action !== 'add' && change.action !== 'delete') return groups;
  const { shop, item } = change.payload;
  const index = lastIndexOf(
    groups.map((group) => group.shop.id),
    shop.id,
  );
  const group = groups[index];
  if (!group) return change.action === 'add' ? [...groups, { shop, items: [item] }] : groups;
  const items =
    change.action === 'add'
      ? [...group.items, item]
      : without(
          group.items,
          lastIndexOf(
            group.items.map(({ Id }) => Id),
            item.Id,
          ),
        );
  if (items.length === 0) return without(groups, index);
  return groups.map((each) => (each === group ? { ...group, items } : each));
}

export function changeAddresses(addresses: ShopAddress[], change: AddressesAction): ShopAddress[] {
  switch (change.action) {
    case 'set':
      return change.payload;
    case 'add':
      return [...addresses, change.payload];
    case 'changeDefault':
      return addresses.map((address) => ({ ...address, defaultAdd: sameId(address.id, change.payload) ? 1 : 0 }));
    case 'update':
      return addresses.map((address) => (sameId(address.id, change.payload.id) ? change.payload : address));
    case 'remove':
      return addresses.filter(({ id }) => !sameId(id, change.payload));
    default:
      return addresses;
  }
}

function without<Item>(list: Item[], index: number): Item[] {
  return index < 0 ? list : list.filter((_, at) => at !== index);
}
