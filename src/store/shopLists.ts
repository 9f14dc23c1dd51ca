type Id = string | number;

interface CartKey {
  item_id: Id;
  variation?: unknown;
}

export type CartEntry = CartKey & { qty: number; [field: string]: unknown };

type ShopAddress = { id: Id; defaultAdd: 0 | 1; [field: string]: unknown };
type FollowedStore = { id: Id; [field: string]: unknown };
type FavoriteItem = { Id: Id; [field: string]: unknown };
type FavoriteShop = { id: Id; [field: string]: unknown };
interface FavoriteGroup {
  shop: FavoriteShop;
  items: FavoriteItem[];
}
type ShopNotification = Record<string, unknown>;

/** No screen in use reads these lists, and most are never set. The cart is stored on the server. */
export interface ShopLists {
  user_address: ShopAddress[];
  defaultAddress: Partial<ShopAddress>;
  myFavorites: FavoriteGroup[];
  myCart: CartEntry[];
  notifications: ShopNotification[];
  myFollowing: FollowedStore[];
}

export const EMPTY_SHOP_LISTS: ShopLists = {
  user_address: [],
  defaultAddress: {},
  myFavorites: [],
  myCart: [],
  notifications: [],
  myFollowing: [],
};

/** `removeItems` replaces the list like `set`, but doesn't save it on the phone. `push` also reverses the list. */
type CartAction = { type: 'CREATE_MY_CART_SESSION' } & (
  | { action: 'set' | 'removeItems'; payload: CartEntry[] }
  | { action: 'push'; payload: CartEntry }
  | { action: 'clearAll' }
  | { action: 'DeleteMultiple'; payload: CartKey[] }
  | { action: 'DeleteSingle'; payload: CartKey }
  | { action: 'UpdateQuantity'; payload: CartKey & { qty: number } }
);

type NotificationsAction = { type: 'CREATE_NOTIFICATIONS_SESSION' } & (
  | { action: 'set'; payload: ShopNotification[] }
  | { action: 'push'; payload: ShopNotification }
  /** Removes the first notification, whatever the payload is. */
  | { action: 'read'; payload?: unknown }
);

type FollowingAction = { type: 'ZARVIK_MY_FOLLOWING' } & (
  | { action: 'set'; payload: FollowedStore[] }
  | { action: 'follow' | 'unfollow'; payload: FollowedStore }
);

type FavoritesAction = { type: 'ZARVIK_MY_FAVORITES' } & (
  | { action: 'set'; payload: FavoriteGroup[] }
  | { action: 'add' | 'delete'; payload: { shop: FavoriteShop; item: FavoriteItem } }
);

type AddressesAction = { type: 'ZARVIKMALL_USER_ADDRESS' } & (
  | { action: 'set'; payload: ShopAddress[] }
  | { action: 'add' | 'update'; payload: ShopAddress }
  | { action: 'changeDefault' | 'remove'; payload: Id }
);

export type ShopListsAction =
  | CartAction
  | NotificationsAction
  | { type: 'CREATE_DEFAULT_ADDRESS_SESSION'; action: 'set'; payload: ShopAddress }
  | FollowingAction
  | FavoritesAction
  | AddressesAction;

export function changeShopLists<State extends ShopLists>(state: State, action: ShopListsAction): State {
  switch (action.type) {
    case 'CREATE_MY_CART_SESSION':
      return { ...state, myCart: changeCart(state.myCart, action) };
    case 'CREATE_NOTIFICATIONS_SESSION':
      return { ...state, notifications: changeNotifications(state.notifications, action) };
    case 'CREATE_DEFAULT_ADDRESS_SESSION':
      return action.action === 'set' ? { ...state, defaultAddress: action.payload } : state;
    case 'ZARVIK_MY_FOLLOWING':
      return { ...state, myFollowing: changeFollowing(state.myFollowing, action) };
    case 'ZARVIK_MY_FAVORITES':
      return { ...state, myFavorites: changeFavorites(state.myFavorites, action) };
    case 'ZARVIKMALL_USER_ADDRESS':
      return { ...state, user_address: changeAddresses(state.user_address, action) };
    default:
      return state;
  }
}

/** Compares ids as texts, because the services send some as numbers and others as texts. */
function isSameId(id: Id, otherId: Id): boolean {
  return String(id) === String(otherId);
}

/** The index of an item in the cart: of the given variation, or else of the first one. */
function findCartIndex(cart: CartEntry[], { item_id, variation }: CartKey): number {
  const firstIndex = cart.findIndex((entry) => isSameId(entry.item_id, item_id));
  if (variation === undefined) return firstIndex;
  const variationIndex = cart.findIndex((entry) => isSameId(entry.item_id, item_id) && entry.variation === variation);
  return variationIndex >= 0 ? variationIndex : firstIndex;
}

function changeCart(cart: CartEntry[], change: CartAction): CartEntry[] {
  switch (change.action) {
    case 'set':
    case 'removeItems':
      return change.payload;
    case 'push':
      return pushToCart(cart, change.payload).reverse();
    case 'clearAll':
      return [];
    case 'DeleteMultiple':
      return change.payload.reduce(
        (remainingCart, key) => removeAt(remainingCart, findCartIndex(remainingCart, key)),
        cart,
      );
    case 'DeleteSingle':
      return removeAt(cart, findCartIndex(cart, change.payload));
    case 'UpdateQuantity': {
      const index = findCartIndex(cart, change.payload);
      return cart.map((entry, entryIndex) => (entryIndex === index ? { ...entry, qty: change.payload.qty } : entry));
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

function changeNotifications(list: ShopNotification[], change: NotificationsAction): ShopNotification[] {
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

function changeFollowing(stores: FollowedStore[], change: FollowingAction): FollowedStore[] {
  switch (change.action) {
    case 'set':
      return change.payload;
    case 'follow':
      return [...stores, change.payload];
    case 'unfollow':
      return removeAt(
        stores,
        stores.findLastIndex(({ id }) => isSameId(id, change.payload.id)),
      );
    default:
      return stores;
  }
}

function changeFavorites(groups: FavoriteGroup[], change: FavoritesAction): FavoriteGroup[] {
  if (change.action === 'set') return change.payload;
  if (change.action !== 'add' && change.action !== 'delete') return groups;
  const { shop, item } = change.payload;
  const index = groups.findLastIndex((group) => isSameId(group.shop.id, shop.id));
  const group = groups[index];
  if (!group) return change.action === 'add' ? [...groups, { shop, items: [item] }] : groups;
  const itemIndex = group.items.findLastIndex(({ Id }) => isSameId(Id, item.Id));
  const items = change.action === 'add' ? [...group.items, item] : removeAt(group.items, itemIndex);
  if (items.length === 0) return removeAt(groups, index);
  return groups.map((other) => (other === group ? { ...group, items } : other));
}

function changeAddresses(addresses: ShopAddress[], change: AddressesAction): ShopAddress[] {
  switch (change.action) {
    case 'set':
      return change.payload;
    case 'add':
      return [...addresses, change.payload];
    case 'changeDefault':
      return addresses.map((address) => ({ ...address, defaultAdd: isSameId(address.id, change.payload) ? 1 : 0 }));
    case 'update':
      return addresses.map((address) => (isSameId(address.id, change.payload.id) ? change.payload : address));
    case 'remove':
      return addresses.filter(({ id }) => !isSameId(id, change.payload));
    default:
      return addresses;
  }
}

/** The list without the item at this index. An index of -1 leaves it unchanged. */
function removeAt<Item>(list: Item[], index: number): Item[] {
  return index < 0 ? list : list.filter((_, entryIndex) => entryIndex !== index);
}
