import { COLORS, wordmark } from '../paint/brand.mjs';
import { dish, dishesOnCloth } from '../paint/dishes.mjs';
import { drawing, glyph } from '../paint/drawings.mjs';
import { prefixPaths } from '../paint/prefixPaths.mjs';
import { background, badge, disc, logo, picture, scene, shape } from '../paint/templates.mjs';
import { foodBanner } from './restaurants.mjs';

const orangeIcon = (name) => shape(name, { size: 72, fill: COLORS.orange });
const darkIcon = (name) => shape(name, { size: 72 });
const starIcon = (name, fill) => shape(name, { size: 120, fill });
const dishThumbnail = (name) => dishesOnCloth([[name, 0.5, 0.5, 0.8]], { width: 240, height: 240, color: COLORS.pale });
const placeholder = (name, width, height = width) => ({
  body: `<rect width="${width}" height="${height}" fill="${COLORS.cream}"/>${glyph(name, { x: (width - height * 0.45) / 2, y: height * 0.275, size: height * 0.45, fill: '#F0D9A0' })}`,
  width,
  height,
  colors: 16,
});

const PATTERN_ICONS = [
  'bowl-food',
  'hamburger',
  'coffee',
  'pizza',
  'fish',
  'ice-cream',
  'carrot',
  'cooking-pot',
  'shrimp',
];

/** A pattern of small food icons, as on wrapping paper. */
function iconPattern(width, height, fill) {
  const shapes = [];
  for (let row = 0; row * 130 < height; row++)
    for (let column = 0; column * 150 < width + 75; column++) {
      const name = PATTERN_ICONS[(row * 4 + column) % PATTERN_ICONS.length];
      shapes.push(glyph(name, { x: column * 150 - (row % 2) * 75 + 20, y: row * 130 + 20, size: 72, fill }));
    }
  return shapes.join('');
}
const patternBackground = (width, height, from, fill) =>
  background({ width, height, from, extra: iconPattern(width, height, fill) });

function splash() {
  const name = wordmark('food', { height: 170, secondColor: COLORS.white });
  const extra = `${iconPattern(1125, 2001, '#FEC645')}${dish('pancit-palabok', { x: 562, y: 860, size: 600 })}<g transform="translate(${(1125 - name.width) / 2} 1220)">${name.body}</g>`;
  return { ...background({ from: COLORS.yellow, extra }), colors: 128 };
}

const halfStar = {
  ...starIcon('star-fill', '#DDDDDD'),
  body: `${starIcon('star-fill', '#DDDDDD').body}<clipPath id="half"><rect width="60" height="120"/></clipPath><g clip-path="url(#half)">${starIcon('star-fill', COLORS.yellow).body}</g>`,
};

const voucherBorder = {
  body: `<path d="M20 3H760a17 17 0 0 1 17 17V96a24 24 0 0 0 0 48v76a17 17 0 0 1-17 17H20a17 17 0 0 1-17-17V144a24 24 0 0 0 0-48V20A17 17 0 0 1 20 3Z" fill="#FFFCF4" stroke="${COLORS.orange}" stroke-width="3"/><path d="M216 22V220" stroke="${COLORS.yellow}" stroke-width="4" stroke-dasharray="12 12"/>`,
  width: 780,
  height: 240,
  colors: 16,
};

const ribbon = {
  body: `<path d="M0 0H270L254 30 270 60H0Z" fill="${COLORS.orange}"/>`,
  width: 270,
  height: 60,
  colors: 8,
};

// Animations: `time` goes from 0 to 1. The last frame is followed by the first one.

const ANIMATION_SIZE = 360;
const wave = (time, shift = 0) => Math.sin((time + shift) * 2 * Math.PI);
const centered = (name, x, y, size, rotation = 0) =>
  drawing(name, { x: x - size / 2, y: y - size / 2, size, rotation });
const animation = (frame) => ({
  frames: Array.from(
    { length: 20 },
    (_, i) =>
      `<rect width="${ANIMATION_SIZE}" height="${ANIMATION_SIZE}" fill="#fff"/><g transform="scale(${ANIMATION_SIZE / 100})"><circle cx="50" cy="50" r="46" fill="${COLORS.pale}"/>${frame(i / 20)}</g>`,
  ),
  width: ANIMATION_SIZE,
  height: ANIMATION_SIZE,
  colors: 64,
});
const steam = (time, y) =>
  [38, 50, 62]
    .map((x, i) => {
      const risen = (time + i / 3) % 1;
      return `<path d="M${x} ${y - risen * 12}q-4-4 0-8t0-8" fill="none" stroke="${COLORS.orange}" stroke-width="2.4" stroke-linecap="round" opacity="${Math.sin(risen * Math.PI)}"/>`;
    })
    .join('');
const dots = (time, y) =>
  [0, 1, 2]
    .map(
      (i) =>
        `<circle cx="${40 + i * 10}" cy="${y - Math.max(0, wave(time, -i / 6)) * 4}" r="3" fill="${COLORS.orange}"/>`,
    )
    .join('');
const road = (time) =>
  `<path d="M18 78H82" stroke="${COLORS.yellow}" stroke-width="2.6" stroke-linecap="round" stroke-dasharray="10 6" stroke-dashoffset="${-time * 32}"/>`;
const movingScooter = (time, size = 56) =>
  road(time) + centered('scooter', 50, 76 - size / 2 + wave(2 * time) * 0.9, size);
const clock = (time) =>
  `<rect x="43" y="14" width="14" height="7" rx="2" fill="${COLORS.dark}"/><circle cx="50" cy="53" r="30" fill="${COLORS.orange}"/><circle cx="50" cy="53" r="24" fill="#fff"/><path d="M50 53V35" transform="rotate(${time * 360} 50 53)" stroke="${COLORS.dark}" stroke-width="3.4" stroke-linecap="round"/><circle cx="50" cy="53" r="3.6" fill="${COLORS.dark}"/>`;
const jumpingDrawing = (name, time) => centered(name, 50, 54 - Math.abs(wave(time / 2)) * 6, 54);
const checkBadge = (time) =>
  `<circle cx="73" cy="30" r="${10 + wave(time)}" fill="${COLORS.green}"/>${glyph('check-bold', { x: 66.5, y: 23.5, size: 13, fill: COLORS.white })}`;

const animations = {
  'timer.gif': animation(clock),
  'pot.gif': animation((time) => centered('pot-of-food', 50, 60, 56) + steam(time, 36)),
  'zarvik_rider.gif': animation((time) => movingScooter(time, 50)),
  'ordering_loader.gif': animation((time) => centered('bill', 50, 44, 52, wave(time) * 4) + dots(time, 80)),
  'ready_for_pickup.gif': animation((time) => jumpingDrawing('takeout-box', time)),
  'restaurant-confirmation.gif': animation((time) => centered('eatery', 50, 44, 54) + dots(time, 81)),
  'driver-on-the-way.gif': animation((time) => centered('pin', 25, 28 + wave(time) * 2, 18) + movingScooter(time)),
  'ready-for-pickup.gif': animation((time) => centered('takeout-box', 48, 55, 56) + checkBadge(time)),
  'preparing-order.gif': animation(
    (time) =>
      centered('cook', 50, 36, 46) +
      centered('shallow-pan-of-food', 50, 70 + wave(time) * 1.5, 38, wave(time, 0.25) * 8),
  ),
  'merchant_wait.gif': animation((time) => centered('hourglass-not-done', 50, 50, 54, wave(time) * 12)),
  'cooking.gif': animation((time) => centered('cooking', 50, 60, 54) + steam(time, 36)),
  'waiting_rider.gif': animation((time) => centered('scooter', 50, 44, 52) + dots(time, 81)),
  'rider.gif': animation((time) => movingScooter(time, 44)),
  'delivered.gif': animation((time) => centered('house', 48, 54, 56) + checkBadge(time)),
  'no-driver-found.png': scene(
    [
      ['scooter', 44, 58],
      ['magnifying-glass-tilted-left', 80, 30, 32],
    ],
    { width: 600 },
  ),
};

const emptySearch = (name) =>
  scene([
    [name, 44, 52],
    ['magnifying-glass-tilted-left', 76, 36, 42],
  ]);
const emptyPlate = scene([['fork-and-knife-with-plate', 50, 72, 52]], { floor: false });
const closedShop = scene([
  ['eatery', 46, 58],
  ['pin', 82, 26],
]);

const emptyStates = {
  'empty-notification.png': scene([['bell', 50, 58]]),
  'empty-orders.png': scene([['bill', 50, 64]]),
  'empty-search-2.png': emptySearch('steaming-bowl'),
  'empty-cart-2.png': scene([['shopping-cart', 50, 60]]),
  'no-image.png': placeholder('image', 420),
  'empty-promos.png': scene([['ticket', 50, 62, 52, -14]], { floor: false }),
  'food-placeholder.png': placeholder('bowl-food', 300),
  'empty-activities.png': scene([
    ['bill', 40, 62],
    ['takeout-box', 73, 34],
  ]),
  'empty_result.png': closedShop,
  'empty-following.png': scene([
    ['eatery', 46, 58],
    ['red-heart', 80, 24, 26],
  ]),
  'empty-shop.png': scene([['eatery', 50, 60]]),
  'empty-shop-2.png': emptyPlate,
  'empty-search.png': emptySearch('hamburger'),
};

const tabs = Object.fromEntries(
  Object.entries({ menu: 'house', history: 'receipt', notif: 'bell', me: 'user', favorites: 'heart' }).flatMap(
    ([name, icon]) => [
      [`${name}-outline.png`, shape(icon, { size: 75, fill: '#808080' })],
      [`${name}-fill.png`, shape(`${icon}-fill`, { size: 75, fill: COLORS.orange })],
    ],
  ),
);

const portrait = (name) => ({
  body: `<rect width="300" height="300" fill="${COLORS.pale}"/><path d="M38 300c0-68 45-98 112-98s112 30 112 98Z" fill="${COLORS.orange}"/>${drawing(name, { x: 52, y: 38, size: 196 })}`,
  width: 300,
  height: 300,
});

/** Other sub-apps use these too. */
const shared = {
  'images/prompts_icons/loading-animation.gif': animation(
    (time) => centered('steaming-bowl', 50, 46, 52, wave(time) * 4) + dots(time, 82),
  ),
  'images/prompts_icons/success_mini.png': badge('success', 240),
};

const foodPictures = prefixPaths('src/ZarvikFood/assets/images/', {
  'header-bg.png': patternBackground(1125, 330, COLORS.yellow, '#FEC94F'),
  'home-background.png': patternBackground(1125, 225, COLORS.pale, '#FFE3A0'),
  'splash_new.png': splash(),
  'splash.png': patternBackground(750, 1334, COLORS.yellow, '#FEC94F'),
  'maintenance-bg.png': patternBackground(750, 1334, COLORS.cream, COLORS.pale),
  'default_shop_banner.png': patternBackground(900, 768, COLORS.orange, '#F89E4C'),
  'shop_noimage.png': placeholder('storefront', 450, 400),
  'zarvikfood_logo.png': logo('food', { height: 105, secondColor: COLORS.white }),
  'zarvik-food-logo-new.png': logo('food', { height: 105 }),
  'maintenance-logo.png': logo('food', { height: 120 }),
  'zarvikwallet-label.png': logo('wallet', { height: 105 }),
  'category1.png': dishThumbnail('mango-shake'),
  'category2.png': {
    width: 240,
    height: 240,
    body: `<rect width="240" height="240" fill="#FFE2A8"/>${drawing('fork-and-knife-with-plate', { x: 36, y: 36, size: 168 })}`,
  },
  'category3.png': dishThumbnail('tapsilog'),
  'category4.png': dishThumbnail('bento-box'),
  'food1.png': dishThumbnail('chicken-adobo'),
  'image1.png': dishThumbnail('cheeseburger'),
  'image2.png': dishThumbnail('pancit-canton'),
  'image3.png': dishThumbnail('pepperoni-pizza'),
  'image4.png': dishThumbnail('halo-halo'),
  'search_ic.png': orangeIcon('magnifying-glass-bold'),
  'marker_ic.png': orangeIcon('map-pin-fill'),
  'chat-orange.png': orangeIcon('chat-circle-dots-fill'),
  'location-outline.png': darkIcon('map-pin'),
  'location-fill.png': darkIcon('map-pin-fill'),
  'phone-black.png': darkIcon('phone'),
  'store-black.png': darkIcon('storefront'),
  'user-black.png': darkIcon('user'),
  'time-orange.png': orangeIcon('clock-bold'),
  'star-orange.png': starIcon('star-fill', COLORS.yellow),
  'star-no-fill.png': starIcon('star', COLORS.yellow),
  'star-gray.png': starIcon('star-fill', '#DDDDDD'),
  'star-half.png': halfStar,
  'zarwallet.png': picture('wallet', 120),
  'zarvikwallet-ic.png': picture('wallet', 96),
  'cash-ic.png': picture('coins', 96),
  'delete.png': shape('trash-bold', { size: 72, fill: COLORS.white }),
  'arrow-right.png': orangeIcon('caret-right-bold'),
  'down-arrow.png': orangeIcon('caret-down-bold'),
  'cart.png': shape('shopping-cart-simple-bold', { size: 84 }),
  'voucher_border.png': voucherBorder,
  'shop_voucher.png': picture('ticket', 132),
  'reseller-badge.png': ribbon,
  'rider_map_ic.png': picture('scooter', 120),
  'customer_map_ic.png': picture('pin', 120),
  'carbon-delivery.png': orangeIcon('moped-fill'),
  'carbon-check.png': shape('check-circle-fill', { size: 72, fill: COLORS.green }),
  'carbon-x.png': shape('x-circle-fill', { size: 72, fill: COLORS.red }),
  'carbon-marker-filled.png': orangeIcon('map-pin-fill'),
  'carbon-user-filled.png': orangeIcon('user-fill'),
  'carbon-voucher-ticket.png': orangeIcon('ticket-fill'),
  'carbon-empty-cart.png': scene([
    ['shopping-cart', 46, 58],
    ['takeout-box', 82, 22],
  ]),
  'calendar-icon.png': orangeIcon('calendar-blank-bold'),
  'map-icon.png': orangeIcon('map-trifold-bold'),
  'location-pin-ic.png': orangeIcon('map-pin-area-fill'),
  'clock_ic.png': orangeIcon('timer-bold'),
  'no-history-outline.png': emptySearch('hourglass-done'),
  'no-result-search.png': emptySearch('fork-and-knife-with-plate'),
  'driver.png': picture('scooter', 120),
  'paper-roll.png': picture('bill', 120),
  'rider-avatar.png': portrait('person'),
  'delivered.png': disc('check-bold', { background: COLORS.green }),
  'picked-up.png': disc('package-fill'),
  'floating-icon.png': disc('bowl-food-fill'),
  'info.png': orangeIcon('info'),
  ...prefixPaths('prompts_icons/', {
    'success2.png': badge('success', 300),
    'error.png': badge('error', 300),
    'warning_ic.png': badge('warning', 300),
    'question.png': badge('question', 300),
    'success.png': badge('success'),
    'warning.png': badge('warning'),
    'question_ic.png': badge('question'),
  }),
  ...prefixPaths('empty_icons/', emptyStates),
  ...prefixPaths('bottom_nav_icons/', tabs),
  ...prefixPaths('animations/', animations),
  ...prefixPaths('sample_banners/', {
    'banner_1.png': foodBanner(['Gutom ka na?', 'We deliver.'], COLORS.yellow, COLORS.dark, 'chicken-inasal'),
    'siomai.png': foodBanner(['Steaming hot', 'siomai'], '#1F7A62', COLORS.white, 'siomai'),
    'burger_house.png': foodBanner(['Burgers for', 'the barkada'], '#D23A2A', COLORS.white, 'cheeseburger'),
    'chicken_house.png': foodBanner(['Crispy to', 'the last bite'], COLORS.orange, COLORS.white, 'fried-chicken'),
    'pizza_house.png': foodBanner(['Pizza night', 'starts here'], '#2E7D4A', COLORS.white, 'pepperoni-pizza'),
    'tea_house.png': foodBanner(['Milk tea', 'break'], '#D9698A', COLORS.white, 'pearl-milk-tea'),
    'coffee_house.png': foodBanner(['Kape muna', 'tayo'], '#6B4226', COLORS.white, 'cafe-latte'),
  }),
  'riders/rider1.png': portrait('man'),
  ...prefixPaths('me_icons/', {
    'contact-support.png': orangeIcon('headset'),
    'policy.png': orangeIcon('shield-check'),
    'terms-and-conditions.png': orangeIcon('file-text'),
    'email.png': orangeIcon('envelope-simple-fill'),
    'call.png': orangeIcon('phone-fill'),
    'wallet.png': orangeIcon('wallet'),
    'help-centre.png': orangeIcon('question'),
  }),
  ...prefixPaths('fab_icons/', {
    'fab_activities.png': orangeIcon('receipt-fill'),
    'fab_food.png': shape('bowl-food-fill', { size: 90, fill: COLORS.white }),
    'fab_notification.png': orangeIcon('bell-fill'),
    'fab_wallet.png': orangeIcon('wallet-fill'),
  }),
  ...prefixPaths('onboarding/', {
    'food_header.png': logo('food', { height: 135 }),
    'onboarding_bg.png': background({
      from: COLORS.white,
      circles: [
        [1, 0, 0.3, COLORS.cream],
        [-0.08, 0.45, 0.2, COLORS.cream],
        [0.97, 0.56, 0.06, COLORS.pale, 0.015],
      ],
    }),
    'food_onboarding_1.png': scene([
      ['eatery', 42, 60],
      ['pin', 82, 30],
    ]),
    'food_onboarding_2.png': scene([
      ['phone', 40, 68],
      ['ticket', 76, 32, 34, -14],
      ['hamburger', 76, 32],
    ]),
    'food_onboarding_3.png': scene([
      ['scooter', 38, 58],
      ['steaming-bowl', 82, 32],
    ]),
  }),
});

export const food = { ...prefixPaths('src/assets/food/', shared), ...foodPictures };
