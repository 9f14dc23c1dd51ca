import { COLORS, logoLines } from '../paint/brand.mjs';
import { drawing } from '../paint/drawings.mjs';
import { prefixPaths } from '../paint/prefixPaths.mjs';
import { background, companyIcon, picture, scene, stackedLogo } from '../paint/templates.mjs';

const wheel = (x) =>
  `<circle cx="${x}" cy="78" r="11" fill="${COLORS.dark}"/><circle cx="${x}" cy="78" r="5" fill="${COLORS.light}"/>`;
const carBody = (path, fill) =>
  `<path d="${path}" fill="${fill}" stroke="${fill}" stroke-width="6" stroke-linejoin="round"/>`;
const carWindows = (path) =>
  `<path d="${path}" fill="${COLORS.sky}" stroke="${COLORS.sky}" stroke-width="2" stroke-linejoin="round"/>`;
const logoAt = (x, y, size, colors) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">${logoLines(colors)}</g>`;
const ON_ORANGE = { lineColor: COLORS.white, dotColor: COLORS.yellow };
const ON_YELLOW = { dotColor: COLORS.white };

/** A vehicle that drives to the left, in an area of 160 by 110. */
const vehicle = (shapes, wheels = []) => ({
  body: `<g transform="scale(3)"><rect x="8" y="88" width="144" height="3" rx="1.5" fill="#F3CF9E"/>${shapes}${wheels.map(wheel).join('')}</g>`,
  width: 480,
  height: 330,
  colors: 64,
});
const headlight = (x, y) => `<rect x="${x}" y="${y}" width="8" height="5" rx="2" fill="${COLORS.white}"/>`;

const vehicles = {
  'Motorcycle.png': vehicle(drawing('scooter', { x: 40, y: 13, size: 80 })),
  'Sedan.png': vehicle(
    carBody('M18 75V63l30-6 16-16h42l16 15 20 3v16Z', COLORS.yellow) +
      carWindows('M55 56l11-12h17v12ZM89 44h15l12 12H89Z') +
      logoAt(72, 58, 20, ON_YELLOW) +
      headlight(15, 63),
    [44, 118],
  ),
  'XUV.png': vehicle(
    `<path d="M72 26h52" stroke="${COLORS.dark}" stroke-width="3" stroke-linecap="round"/><rect x="136" y="46" width="11" height="24" rx="4" fill="${COLORS.dark}"/>` +
      carBody('M20 73V55l32-3 12-20h68l4 20v21Z', COLORS.orange) +
      carWindows('M58 50l9-15h19v15ZM92 35h17v15H92ZM115 35h14l3 15h-17Z') +
      logoAt(69, 54, 21, ON_ORANGE) +
      headlight(17, 57),
    [44, 114],
  ),
  'MPV.png': vehicle(
    carBody('M16 75V61l20-7 26-21h68l12 22v20Z', COLORS.yellow) +
      carWindows('M45 53l19-16h18v16ZM88 37h20v16H88ZM114 37h13l9 16h-22Z') +
      logoAt(70, 56, 22, ON_YELLOW) +
      headlight(13, 62),
    [42, 118],
  ),
  'Van.png': vehicle(
    carBody('M16 75V54l20-28h108v49Z', COLORS.orange) +
      carWindows('M24 51l15-20h19v20Z') +
      `<path d="M66 26v48" stroke="${COLORS.rust}" stroke-width="1.5"/>` +
      logoAt(82, 26, 44, ON_ORANGE) +
      headlight(13, 60),
    [42, 120],
  ),
  'Aluminum.png': vehicle(
    `<rect x="50" y="68" width="98" height="10" fill="${COLORS.dark}"/><rect x="56" y="14" width="94" height="56" rx="4" fill="#D9DCE1"/><path d="M66 18v48M140 18v48" stroke="#BEC3CB" stroke-width="2"/>` +
      carBody('M13 75V55l12-21h25v41Z', COLORS.orange) +
      carWindows('M19 54l9-15h17v15Z') +
      logoAt(78, 17, 50) +
      headlight(10, 63),
    [34, 104, 129],
  ),
};

const images = {
  'Splash.png': stackedLogo('delivery', { drawingName: 'package' }),
  'EnterLocations.png': scene([
    ['world-map', 46, 52],
    ['pin', 46, 40, 36],
    ['package', 82, 26],
  ]),
  'FindADriver.png': scene([
    ['scooter', 46, 64],
    ['magnifying-glass-tilted-left', 80, 28, 28],
  ]),
  'TrackYourPackage.png': scene([
    ['house', 62, 54],
    ['package', 22, 30],
    ['pin', 22, 26, 42],
  ]),
  'BookingSuccess.png': scene([
    ['scooter', 48, 62],
    ['check-mark-button', 22, 22, 26],
    ['party-popper', 84, 22, 24],
  ]),
  'GoOnline.png': scene([
    ['phone', 34, 66],
    ['scooter', 72, 42],
    ['antenna-bars', 72, 20, 28],
  ]),
};

/** For the screens in `spare`, which nothing opens yet. */
const spare = {
  'Voucher.png': picture('package', 120),
  'Document.png': picture('page-facing-up', 144),
  'Food.png': picture('steaming-bowl', 144),
  'Clothing.png': picture('t-shirt', 144),
  'Large.png': picture('couch-and-lamp', 144),
};

/** A photo as a rider would take it: a parcel in front of a wall. */
export const deliveryPhoto = (wall, drawings, height = 600, floor = 470) => ({
  body: `<rect width="900" height="${height}" fill="${wall}"/><rect y="${floor}" width="900" height="${height - floor}" fill="#CDBFA8"/>${drawings.map(([name, x, y, size]) => drawing(name, { x, y, size })).join('')}`,
  width: 900,
  height,
});

const sandboxPictures = {
  'proof-picked-up.png': deliveryPhoto('#E8EEF0', [
    ['scooter', 380, 80, 480],
    ['package', 90, 290, 270],
  ]),
  'proof-delivered.png': deliveryPhoto(COLORS.pale, [
    ['door', 250, 10, 490],
    ['potted-plant', 650, 290, 220],
    ['package', 150, 310, 250],
  ]),
  'partner-sentro.png': companyIcon('storefront-fill', '#2F7F86'),
  'partner-bayanihan.png': companyIcon('basket-fill', '#B8506A'),
  'avatar-rico-dela-cruz.png': {
    body: `<rect width="400" height="400" fill="${COLORS.pale}"/><path d="M50 400c0-90 60-130 150-130s150 40 150 130Z" fill="${COLORS.dark}"/>${drawing('man', { x: 70, y: 50, size: 260 })}`,
    width: 400,
    height: 400,
  },
};

export const delivery = {
  ...prefixPaths('src/delivery/assets/', {
    ...images,
    'Parcel.png': deliveryPhoto('#E8EEF0', [['package', 210, 760, 480]], 1800, 1130),
  }),
  ...prefixPaths('src/delivery/assets/vehicles/', vehicles),
  ...prefixPaths('src/delivery/spare/assets/', spare),
  ...prefixPaths('sandbox/pictures/', sandboxPictures),
  'src/assets/images/OnboardingGround.png': background({
    height: 1620,
    from: '#FFF3D3',
    to: COLORS.white,
    circles: [[0.98, 0.02, 0.24, '#FFE9B0']],
  }),
};
