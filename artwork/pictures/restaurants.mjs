import { COLORS, text } from '../paint/brand.mjs';
import { DISH_NAMES, dishesOnCloth } from '../paint/dishes.mjs';
import { shade } from '../paint/kitchen.mjs';
import { prefixPaths } from '../paint/prefixPaths.mjs';
import { fitTextSize } from '../paint/templates.mjs';

const CLOTHS = ['#FFE2A8', '#FBD0B4', '#CFE8D2', '#CBE3EE', '#F9D3D0', '#F1E0C0', '#FFD98A'];

/** The name, the color and three dishes of each restaurant. */
const RESTAURANTS = [
  ['Kusina ni Lola', '#C8452D', 'chicken-adobo', 'pork-sinigang', 'kare-kare'],
  ['Inasal Republic', '#E88A12', 'chicken-inasal', 'pork-barbecue', 'pork-sisig'],
  ['Pancitan sa Kanto', '#2F8F86', 'pancit-canton', 'pancit-palabok', 'lumpiang-shanghai'],
  ['Burger Barkada', '#D23A2A', 'cheeseburger', 'fries', 'hotdog'],
  ['Silog Station', '#2F6F9F', 'tapsilog', 'tocilog', 'champorado'],
  ['Hapunan Grill', '#5A3A2A', 'pork-barbecue', 'grilled-liempo', 'grilled-squid'],
  ['Forno Makati', '#2E7D4A', 'margherita-pizza', 'carbonara', 'pepperoni-pizza'],
  ['Ramen Tahanan', '#B5302A', 'tonkotsu-ramen', 'dumplings', 'ebi-tempura'],
  ['Halo-Halo Haven', '#7B48A8', 'halo-halo', 'leche-flan', 'mango-float'],
  ['Manok ni Mang Ben', '#E2A012', 'fried-chicken', 'spaghetti', 'garlic-wings'],
  ['Tsaa Tayo', '#D9698A', 'pearl-milk-tea', 'taro-milk-tea', 'matcha-latte'],
  ['Jade Steamer', '#1F7A62', 'siomai', 'siopao', 'yang-chow'],
  ['Linggo Lechon', '#9A3B1E', 'lechon-kawali', 'kare-kare', 'pinakbet'],
  ['Luntian Bowls', '#5E9E3A', 'poke-bowl', 'garden-salad', 'fruit-bowl'],
  ['Barako Brew', '#6B4226', 'cafe-latte', 'ensaymada', 'kapeng-barako'],
  ['Dampa Express', '#1F76B5', 'chili-crab', 'garlic-shrimp', 'baked-tahong'],
  ['Panaderia Luna', '#C98332', 'pandesal', 'ensaymada', 'croissant'],
  ['Sili at Gata', '#B82E3A', 'bicol-express', 'laing', 'grilled-tilapia'],
  ['Maki Maki Po', '#2B3F66', 'california-maki', 'salmon-sushi', 'katsu-curry'],
  ['Pakpak Wings', '#E2601A', 'buffalo-wings', 'garlic-wings', 'fries'],
  ['Merienda Cart', '#3C9A6A', 'turon', 'puto', 'bibingka'],
  ['Bulalo sa Bayan', '#7A4A8A', 'bulalo', 'chicken-tinola', 'beef-caldereta'],
  ['Taco Tambayan', '#E0A21A', 'taco', 'burrito', 'fries'],
  ['Pasta Pamilya', '#C23B4E', 'spaghetti', 'pesto-pasta', 'hawaiian-pizza'],
  ['Sisig Central', '#39424E', 'pork-sisig', 'grilled-liempo', 'chicken-inasal'],
  ['Mami Corner', '#D1662A', 'beef-mami', 'siopao', 'batchoy'],
  ['Ube Atbp', '#9A68C4', 'ube-cake', 'ice-cream', 'puto'],
  ['Almusal Club', '#3A9AB5', 'pancakes', 'longsilog', 'waffle'],
  ['Wok This Way', '#A82828', 'sweet-sour-pork', 'yang-chow', 'dumplings'],
  ['Bento Biyahe', '#3F7F6F', 'katsu-curry', 'bento-box', 'ebi-tempura'],
  ['Kalye Kare-Kare', '#D9771A', 'kare-kare', 'lechon-kawali', 'pinakbet'],
  ['Scout Pizza', '#B5382A', 'pepperoni-pizza', 'garden-pizza', 'carbonara'],
  ['Kapihan sa Timog', '#4A6A5A', 'iced-coffee', 'cookies', 'doughnut'],
];

const CATEGORIES = {
  filipino: 'chicken-adobo',
  chicken: 'fried-chicken',
  noodles: 'pancit-canton',
  desserts: 'halo-halo',
  grill: 'pork-barbecue',
  burgers: 'cheeseburger',
  'pizza-pasta': 'pepperoni-pizza',
  japanese: 'salmon-sushi',
  chinese: 'siomai',
  breakfast: 'tapsilog',
  'coffee-tea': 'cafe-latte',
  seafood: 'chili-crab',
  healthy: 'garden-salad',
};

const slug = (name) => name.toLowerCase().replace(/\W+/g, '-');
const dishPhoto = (name, index, side) =>
  dishesOnCloth([[name, 0.5, 0.5, 0.92]], { width: side, height: side, color: CLOTHS[index % CLOTHS.length] });

/**
 * The logo of a restaurant. Its name is in the middle of the upper part, as cards cut off the sides and cover the
 * bottom.
 */
function restaurantLogo(name, color, dishName) {
  const font = { font: 'Jost', fill: COLORS.white, anchor: 'middle' };
  const size = fitTextSize([name], font, 290, 46);
  const extra = text(name, { ...font, size, x: 225, y: 72 + size * 0.3 });
  return dishesOnCloth([[dishName, 0.5, 0.61, 0.7]], { width: 450, height: 450, color, extra });
}

const banner = (color, [first, second, third]) =>
  dishesOnCloth(
    [
      [second, 0.1, 0.52, 0.44],
      [third, 0.9, 0.26, 0.44],
      [first, 0.5, 0.38, 0.56],
    ],
    { width: 900, height: 768, color: shade(color, 0.15) },
  );

/** An advertisement in portrait format, for the pop-up. */
function poster(lines, subtitle, color, textColor, [first, second, third]) {
  const size = fitTextSize(lines, { font: 'Jost' }, 600, 116);
  const words = lines.map((line, i) =>
    text(line, { x: 360, y: 210 + i * size * 1.1, size, font: 'Jost', fill: textColor, anchor: 'middle' }),
  );
  return dishesOnCloth(
    [
      [second, 0.14, 0.88, 0.27],
      [third, 0.86, 0.87, 0.27],
      [first, 0.5, 0.6, 0.44],
    ],
    {
      width: 720,
      height: 1280,
      color,
      extra:
        words.join('') + text(subtitle, { x: 360, y: 420, size: 38, weight: 500, fill: textColor, anchor: 'middle' }),
    },
  );
}

export function foodBanner(lines, color, textColor, name) {
  const size = fitTextSize(lines, { font: 'Jost' }, 520, 84);
  const words = lines.map((line, i) =>
    text(line, { x: 60, y: 175 + i * size * 1.1, size, font: 'Jost', fill: textColor }),
  );
  return dishesOnCloth([[name, 0.79, 0.5, 0.92]], { width: 1035, height: 390, color, extra: words.join('') });
}

/** The pictures that Food's sandbox serves. */
export const restaurants = prefixPaths('sandbox/pictures/food/', {
  ...Object.fromEntries(DISH_NAMES.map((name, index) => [`dish-${name}.png`, dishPhoto(name, index, 540)])),
  ...Object.fromEntries(
    Object.entries(CATEGORIES).map(([key, name], index) => [
      `category-${key}.png`,
      dishesOnCloth([[name, 0.5, 0.5, 0.76]], { width: 240, height: 240, color: CLOTHS[index % CLOTHS.length] }),
    ]),
  ),
  ...Object.fromEntries(
    RESTAURANTS.flatMap(([name, color, ...dishes]) => [
      [`logo-${slug(name)}.png`, restaurantLogo(name, color, dishes[0])],
      [`banner-${slug(name)}.png`, banner(color, dishes)],
    ]),
  ),
  'ad-free-delivery.png': poster(['Libre ang', 'hatid!'], 'Use the code LIBREHATID', COLORS.yellow, COLORS.dark, [
    'chicken-inasal',
    'pancit-canton',
    'pork-sinigang',
  ]),
  'ad-merienda.png': poster(['Merienda', 'time'], 'Cheaper delivery with MERIENDA', '#7B48A8', COLORS.white, [
    'halo-halo',
    'turon',
    'bibingka',
  ]),
  'ad-wallet.png': poster(['Pay by wallet,', 'save 20 pesos'], 'Use the code PITAKA', '#C8452D', COLORS.white, [
    'pepperoni-pizza',
    'spaghetti',
    'buffalo-wings',
  ]),
  'offer-lunch.png': foodBanner(['Lutong bahay,', 'at your door'], COLORS.yellow, COLORS.dark, 'kare-kare'),
  'offer-noodles.png': foodBanner(['Rainy day?', 'Ramen day.'], '#B5302A', COLORS.white, 'tonkotsu-ramen'),
  'offer-merienda.png': foodBanner(['Merienda', 'is calling'], '#2F8F86', COLORS.white, 'bibingka'),
});
