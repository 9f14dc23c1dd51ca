import { COLORS } from '../paint/brand.mjs';
import { drawing, glyph } from '../paint/drawings.mjs';
import { prefixPaths } from '../paint/prefixPaths.mjs';
import { advert, companyIcon, picture, tile } from '../paint/templates.mjs';

const YELLOW = { background: COLORS.yellow };
const ORANGE = { background: COLORS.orange, textColor: COLORS.white };
const DARK = { background: COLORS.dark, textColor: COLORS.white, accent: COLORS.yellow };
const PALE = { background: COLORS.pale, circleColor: COLORS.white };

const wide = { width: 1000, height: 450 };
const strip = { width: 1125, height: 360 };
const square = { width: 600, height: 600 };

const adverts = {
  'ad-door-to-door.png': advert('From your door|to theirs', {
    ...wide,
    ...YELLOW,
    drawingName: 'scooter',
    subtitle: 'Parcels across Metro Manila',
  }),
  'ad-pay-bills-early.png': advert('Pay early,|rest easy', {
    ...wide,
    ...DARK,
    drawingName: 'paid',
    subtitle: 'All your bills in one place',
  }),
  'ad-ride-safely.png': advert('Ride safely,|ka-zarvik', {
    ...wide,
    ...PALE,
    drawingName: 'automobile',
    subtitle: 'Checked drivers, fair fares',
  }),
  'tile-send-a-gift.png': advert('Send a gift|across town', { ...square, ...PALE, drawingName: 'wrapped-gift' }),
  'tile-lunch-is-coming.png': advert('Lunch is|on its way', { ...square, ...YELLOW, drawingName: 'steaming-bowl' }),
  'tile-top-up-load.png': advert('Load up|in seconds', { ...square, ...DARK, drawingName: 'load' }),
  'tile-errands.png': advert('We run your|errands', { ...square, ...ORANGE, drawingName: 'basket' }),
  'tile-wallet.png': advert('Pay with|your wallet', { ...square, ...PALE, drawingName: 'wallet' }),
  'tile-shop-local.png': advert('Shop|local finds', { ...square, ...YELLOW, drawingName: 'bags' }),
  'tile-vouchers.png': advert('Vouchers|for you', { ...square, ...DARK, drawingName: 'ticket' }),
  'tile-bills.png': advert('Bills paid|before dinner', { ...square, ...PALE, drawingName: 'bill' }),
  'tile-rainy-day.png': advert('Rainy day?|Ride with us', {
    ...square,
    ...ORANGE,
    drawingName: 'umbrella-with-rain-drops',
  }),
  'tile-send-money.png': advert('Send money|to a friend', { ...square, ...PALE, drawingName: 'coins' }),
  'bills-ad-favorites.png': advert('Your billers at hand', {
    ...strip,
    ...YELLOW,
    drawingName: 'orange-heart',
    subtitle: 'Save them as favorites',
  }),
  'bills-ad-receipts.png': advert('Receipts you can keep', {
    ...strip,
    ...DARK,
    drawingName: 'paid',
    subtitle: 'Save them to your gallery',
  }),
  'house-banner.png': advert('Send it with zarvik', {
    width: 960,
    height: 300,
    ...YELLOW,
    drawingName: 'scooter',
    subtitle: 'Same-day delivery',
  }),
  'house-banner-small.png': advert('Send it with zarvik', {
    width: 960,
    height: 150,
    ...YELLOW,
    drawingName: 'scooter',
  }),
  'food-coming-soon-head.png': advert('zarvikfood|is on its way', {
    width: 1125,
    height: 600,
    ...YELLOW,
    drawingName: 'pot-of-food',
  }),
  'food-coming-soon-body.png': advert('Own a restaurant?|Cook with us', {
    width: 1125,
    height: 600,
    ...PALE,
    drawingName: 'convenience-store',
    subtitle: 'Join before we open',
  }),
};

const news = {
  'new-cities': { drawingName: 'pin', words: 'Now in|more cities', ...YELLOW },
  'rainy-season': { drawingName: 'umbrella-with-rain-drops', words: 'Ready for|the rain', ...PALE },
  'scheduled-care': { drawingName: 'toolbox', words: 'A short pause|on Sunday', ...DARK },
};

const announcements = Object.fromEntries(
  Object.entries(news).flatMap(([name, { drawingName, words, ...colors }]) => [
    [`announcement-${name}.png`, advert(words, { width: 750, height: 750, ...colors, drawingName })],
    [`announcement-${name}-small.png`, tile(drawingName, { size: 240 })],
  ]),
);

export const portrait = (drawingName, keepsColors = false) => ({
  body: `<rect width="400" height="400" fill="${COLORS.pale}"/><path d="M50 400c0-90 60-130 150-130s150 40 150 130Z" fill="${COLORS.orange}"/>${drawing(drawingName, { x: 70, y: 50, size: 260, keepsColors })}`,
  width: 400,
  height: 400,
});

const blankAvatar = {
  body: `<rect width="400" height="400" fill="${COLORS.pale}"/>${glyph('user-fill', { x: 60, y: 60, size: 280, fill: COLORS.orange })}`,
  width: 400,
  height: 400,
};

const BLUE = '#3B6EA8';
const TEAL = '#2F7F86';
const VIOLET = '#5B5F97';
const GREEN = '#3F8F5B';
const ROSE = '#B8506A';
const SLATE = '#4A5560';

const billers = {
  'luzon-power': ['lightning-fill', ROSE],
  'visayas-electric': ['plug-fill', TEAL],
  'metro-water': ['drop-fill', BLUE],
  fiberlink: ['wifi-high-bold', VIOLET],
  'isla-mobile': ['sim-card-fill', GREEN],
  'cable-tv': ['television-simple-fill', SLATE],
  sss: ['shield-check-fill', BLUE],
  'pag-ibig': ['house-line-fill', TEAL],
  insurance: ['umbrella-fill', VIOLET],
  school: ['graduation-cap-fill', GREEN],
  government: ['bank-fill', SLATE],
  airline: ['airplane-tilt-fill', BLUE],
  'credit-card': ['credit-card-fill', ROSE],
  hospital: ['first-aid-kit-fill', GREEN],
};

const billTypes = {
  electricity: 'light-bulb',
  water: 'water',
  internet: 'satellite-antenna',
  telecoms: 'mobile-phone',
  'cable-tv': 'television',
  government: 'bank',
  insurance: 'umbrella',
  schools: 'school',
  'credit-cards': 'credit-card',
  airlines: 'airplane',
  transportation: 'bus',
  healthcare: 'hospital',
  others: 'bill',
};

/** The pictures that the sandbox serves under /pictures/. */
export const sandbox = prefixPaths('sandbox/pictures/', {
  ...adverts,
  ...announcements,
  'avatar-maria-santos.png': portrait('woman'),
  'blank_avatar.png': blankAvatar,
  ...Object.fromEntries(
    Object.entries(billers).map(([name, [drawingName, color]]) => [
      `biller-${name}.png`,
      companyIcon(drawingName, color),
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(billTypes).map(([name, drawingName]) => [`bill-type-${name}.png`, picture(drawingName, 150)]),
  ),
});
