export interface Store {
  id: number;
  code: string;
  name: string;
  address: string;
  latitude: number;
  longitude: number;
}

/** Names are in HTML, such as "Kape &amp; Kusina", as the catalog sends them like that. */
const ROWS: [code: string, name: string, address: string, latitude: number, longitude: number][] = [
  ['bahay', 'Bahay Living', '88 Shaw Boulevard, Mandaluyong', 14.5832, 121.0509],
  ['kape', 'Kape &amp; Kusina', '21 Gil Fernando Avenue, Marikina', 14.6312, 121.1013],
  ['suot', 'Suot Pinoy', '310 Ilaya Street, Tondo, Manila', 14.6055, 120.9704],
  ['gadget', 'Gadget Kanto', '14 Gilmore Avenue, Quezon City', 14.6142, 121.0338],
  ['ganda', 'Ganda Botika', '57 Jupiter Street, Makati', 14.5613, 121.0284],
  ['laro', 'Laro Toys and Sports', '9 Kapitolyo Drive, Pasig', 14.5711, 121.0605],
];

export const STORES: Store[] = ROWS.map(([code, name, address, latitude, longitude], index) => ({
  id: 31 + index,
  code,
  name,
  address,
  latitude,
  longitude,
}));

export const storeById = (id: unknown) => STORES.find((store) => String(store.id) === String(id));

/** The parent categories with their sub-categories. The first five are the top categories. */
const CATEGORY_ROWS: [key: string, name: string, subCategories: Record<string, string>][] = [
  [
    'home',
    'Home and Living',
    { kitchen: 'Kitchen &amp; Dining', decor: 'Furniture and Decor', tools: 'Tools', cleaning: 'Cleaning' },
  ],
  ['fashion', 'Fashion', { clothes: 'Clothes', shoes: 'Shoes', bags: 'Bags and Accessories' }],
  ['gadgets', 'Gadgets', { computers: 'Phones and Computers', audio: 'Audio and Cameras' }],
  ['groceries', 'Groceries', { snacks: 'Snacks and Drinks', pantry: 'Pantry' }],
  ['beauty', 'Health and Beauty', { bath: 'Skin and Bath', health: 'Health' }],
  ['play', 'Toys and Sports', { toys: 'Toys', sports: 'Sports' }],
  ['pets', 'Pet Care', {}],
  ['school', 'School Supplies', { stationery: 'Stationery' }],
];

export const CATEGORIES = CATEGORY_ROWS.map(([key, name, subCategories], parentIndex) => ({
  key,
  id: (parentIndex + 1) * 100,
  name,
  subCategories: Object.entries(subCategories).map(([key, name], index) => ({
    key,
    id: (parentIndex + 1) * 100 + index + 1,
    name,
  })),
}));

export const picture = (kind: string, name: string) => `/pictures/mall/${kind}-${name}.png`;
