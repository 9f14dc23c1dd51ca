import { COLORS, logoLines, logoMark, text, wordmark } from '../paint/brand.mjs';
import { drawing, glyph } from '../paint/drawings.mjs';
import { prefixPaths } from '../paint/prefixPaths.mjs';
import { background, badge, disc, logo, picture, row, scene, shape, stackedLogo, tile } from '../paint/templates.mjs';

const SOFT_YELLOW = '#FFE9B0';

/** Our logo on a square. Phones round the corners themselves. */
const appIcon = (
  size,
  { background = COLORS.yellow, lineColor = COLORS.dark, dotColor = COLORS.white, logoScale = 1 } = {},
) => ({
  body: `<rect width="${size}" height="${size}" fill="${background}"/><g transform="translate(${(size * (1 - logoScale)) / 2} ${(size * (1 - logoScale)) / 2}) scale(${(size * logoScale) / 100})">${logoLines({ lineColor, dotColor })}</g>`,
  width: size,
  height: size,
  colors: 32,
});

const RIDER = { background: COLORS.dark, lineColor: COLORS.yellow, dotColor: COLORS.orange };

const splash = () => {
  const name = wordmark('', { height: 200, withMark: false });
  return background({
    from: COLORS.yellow,
    extra: `${logoMark({ x: 387, y: 690, size: 350, background: COLORS.dark, lineColor: COLORS.yellow, dotColor: COLORS.orange })}<g transform="translate(${(1125 - name.width) / 2} 1080)">${name.body}</g>`,
  });
};

const lightBackground = (circles) => background({ from: '#FFF3D3', to: COLORS.white, circles });

const icons = {
  'app-icon.png': appIcon(1024),
  'adaptive-icon.png': { ...appIcon(1024, { background: 'none', logoScale: 0.72 }) },
  'adaptive-icon-background.png': background({ width: 1024, height: 1024, from: COLORS.yellow }),
  'favicon.png': { body: logoMark({ size: 96 }), width: 96, height: 96 },
  'rider-app-icon.png': appIcon(1024, RIDER),
  'rider-adaptive-icon.png': appIcon(1024, { ...RIDER, background: 'none', logoScale: 0.72 }),
  'rider-adaptive-icon-background.png': background({ width: 1024, height: 1024, from: COLORS.dark }),
  // Android draws the icon of a notification in a single color.
  'rider-notice-icon.png': { ...appIcon(96, { background: 'none', lineColor: COLORS.white, dotColor: COLORS.white }) },
};

const start = {
  'SplashScreen.png': splash(),
  'LinearGradiant.png': lightBackground([
    [0.98, 0.02, 0.36, SOFT_YELLOW],
    [0.98, 0.02, 0.2, COLORS.yellow],
    [0.02, 0.99, 0.3, COLORS.pale],
    [0.02, 0.99, 0.42, COLORS.pale, 0.03],
  ]),
  'ZarvikLogo.png': logo('', { height: 216 }),
  'ZarvikMark.png': { body: logoMark({ size: 300 }), width: 300, height: 300, colors: 32 },
  'ZarvikHeader.png': logo('', { height: 108 }),
  'ZarvikGoIcon.png': stackedLogo('', { size: 360 }),
  'ZarvikWashed.png': {
    body: `<g transform="scale(2.4)"><path fill-rule="evenodd" fill="${COLORS.gray}" d="M29 0H71A29 29 0 0 1 100 29V71A29 29 0 0 1 71 100H29A29 29 0 0 1 0 71V29A29 29 0 0 1 29 0Z" opacity=".35"/>${logoLines({ lineColor: COLORS.gray, dotColor: COLORS.gray })}</g>`,
    width: 240,
    height: 240,
    colors: 16,
  },
  'NoNetworkConnection.png': scene([['noSignal', 50, 58, 47]], { floor: false }),
  'ZarvikUpdateImage.png': scene([
    ['update', 50, 68],
    ['sparkles', 79, 22, 28],
    ['wrapped-gift', 21, 24],
  ]),
  'MaintenanceLogo.png': scene([
    ['construction', 47, 46],
    ['hammer-and-wrench', 48, 32, 28],
    ['rescue-workers-helmet', 84, 22],
  ]),
  'SomethingWentWrong.png': scene([
    ['sadPhone', 47, 68],
    ['wrench', 78, 32],
  ]),
  'AccessDenied.png': scene([
    ['door', 44, 66],
    ['locked', 73, 36],
  ]),
  'VerificationBanner.png': scene(
    [
      ['phone', 50, 68],
      ['incoming-envelope', 86, 32, 40],
      ['shield', 14, 32],
    ],
    { width: 1125, height: 540, background: COLORS.pale, circleColor: SOFT_YELLOW },
  ),
  'LocationAccess.png': scene([
    ['world-map', 50, 54],
    ['pin', 50, 44, 38],
  ]),
  'NoCamera.png': scene([
    ['camera', 47, 56],
    ['locked', 80, 28],
  ]),
  'NoData.png': scene([
    ['open-mailbox-with-lowered-flag', 50, 58],
    ['cloud', 22, 20, 26],
  ]),
};

const alerts = {
  'src/common/assets/globalert/Success.png': badge('success', 480),
  'src/common/assets/globalert/Error.png': badge('error', 480),
  'src/common/assets/globalert/Warning.png': badge('warning', 480),
  'src/common/assets/globalert/Question.png': badge('question', 480),
  'src/common/assets/globalert/Question-Yellow.png': badge('question', 360),
  'src/assets/zarvikwallet-assets/success.png': badge('success', 300),
  'src/assets/zarvikwallet-assets/error.png': badge('error', 300),
  'src/assets/images/warning.png': badge('warning'),
  'src/assets/images/Sucess.png': badge('success'),
  'src/assets/images/failed.png': badge('error'),
  'src/assets/images/question.png': badge('question'),
  'src/assets/images/alertQuestionmark.png': badge('question'),
};

const tabs = {
  'Home-fill.png': shape('house-fill'),
  'Home-nofill.png': shape('house'),
  'Activities-fill.png': shape('clipboard-text-fill'),
  'Activities-nofill.png': shape('clipboard-text'),
  'Notif-fill.png': shape('bell-fill'),
  'Notif-nofill.png': shape('bell'),
  'Menu-fill.png': shape('squares-four-fill'),
  'Menu-nofill.png': shape('squares-four'),
};

const smallIcons = {
  'arrow-left-icon.png': shape('arrow-left-bold', { size: 72, fill: COLORS.orange }),
  'profileMenu-arrow-rightIcon.png': shape('caret-right-bold', { size: 60, fill: COLORS.orange }),
  'deleteIcon.png': shape('trash-fill', { size: 72, fill: COLORS.white }),
  'SavedAddress/homeFilled.png': disc('house-fill', { size: 90 }),
  'SavedAddress/officeFilled.png': disc('briefcase-fill', { size: 90 }),
  'SavedAddress/customFilled.png': disc('map-pin-fill', { size: 90 }),
  'SavedAddress/home.png': shape('house', { size: 72 }),
  'SavedAddress/office.png': shape('briefcase', { size: 72 }),
  'SavedAddress/custom.png': shape('map-pin', { size: 72 }),
};

const services = {
  DeliveryService: 'scooter',
  RevuzuService: 'clipboard',
  WalletService: 'wallet',
  GoService: 'automobile',
  FoodService: 'steaming-bowl',
  MallService: 'bags',
  LoadService: 'load',
  BillsService: 'bill',
  PromosService: 'ticket',
  Others: 'more',
};

/** The pictures for a service under maintenance. Each shows the service and a tool. */
const maintenance = {
  delivery: [
    ['scooter', 44, 58],
    ['wrench', 83, 30],
  ],
  go: [
    ['automobile', 44, 60],
    ['wrench', 84, 30],
  ],
  food: [
    ['pot-of-food', 43, 54],
    ['wrench', 82, 32],
  ],
  wallet: [
    ['wallet', 44, 56],
    ['wrench', 83, 32],
  ],
  mall: [
    ['bags', 44, 58],
    ['wrench', 83, 32],
  ],
  bills: [
    ['bill', 42, 66],
    ['wrench', 76, 34],
  ],
  load: [
    ['load', 42, 68],
    ['wrench', 75, 34],
  ],
  default: [
    ['toolbox', 47, 50],
    ['gear', 63, 26, 28],
    ['gear', 38, 18, 30],
  ],
};

const superapp = {
  ...Object.fromEntries(
    ['delivery', 'go', 'food', 'wallet', 'mall', 'bills', 'load'].map((name) => [
      `service-logo/zarvik${name}.png`,
      logo(name, { height: 120 }),
    ]),
  ),
  'service-logo/maintenance-default-logo.png': logo('', { height: 120 }),
  ...Object.fromEntries(
    Object.entries(maintenance).map(([name, drawings]) => [`service-image/maintenance-${name}.png`, scene(drawings)]),
  ),
};

const headers = {
  'src/assets/images/BannerHome.png': background({
    height: 600,
    from: COLORS.yellow,
    circles: [
      [0.94, 0.1, 0.26, '#FFC945'],
      [0.94, 0.1, 0.15, '#FFD56B'],
      [0.04, 1.05, 0.2, '#FFC945'],
    ],
  }),
  'src/superapp/spare/places/assets/SearchHeader.png': background({
    height: 390,
    from: COLORS.yellow,
    circles: [
      [0.06, 0.1, 0.2, '#FFC945'],
      [0.9, 0.9, 0.24, '#FFC945'],
      [0.9, 0.9, 0.13, '#FFD56B'],
    ],
  }),
  'src/assets/zarvik/images/HeaderBackground.png': background({
    height: 420,
    from: COLORS.yellow,
    circles: [
      [0.9, 0.95, 0.3, '#FFC945'],
      [0.9, 0.95, 0.18, '#FFD56B'],
      [0.1, 0, 0.14, '#FFC945'],
    ],
  }),
  'src/assets/zarvik/images/ProfileBackground.png': background({
    height: 540,
    from: COLORS.yellow,
    circles: [
      [0.08, 0.05, 0.24, '#FFC945'],
      [0.08, 0.05, 0.13, '#FFD56B'],
      [0.98, 1, 0.28, '#FFC945'],
    ],
  }),
  'src/assets/zarvikgo/zarvikgo-gradient-background.png': lightBackground([
    [0.02, 0.01, 0.34, SOFT_YELLOW],
    [0.02, 0.01, 0.46, COLORS.pale, 0.03],
    [0.98, 0.98, 0.34, COLORS.pale],
    [0.98, 0.98, 0.19, SOFT_YELLOW],
  ]),
};

const comingSoon = {
  'GoComingSoonA.png': logo('go', { height: 150 }),
  'GoComingSoonB.png': {
    body: text('Coming soon', { x: 360, y: 92, size: 100, font: 'Jost', anchor: 'middle' }),
    width: 720,
    height: 130,
    colors: 32,
  },
  'GoComingSoonC.png': scene([
    ['automobile', 47, 60],
    ['pin', 82, 28, 34],
  ]),
  'GoComingSoonD.png': row(['motor-scooter', 'taxi', 'minibus']),
  'GoComingSoonE.png': {
    body:
      text('Safe rides, fair fares,', { x: 450, y: 56, size: 52, anchor: 'middle' }) +
      text('right at your door.', { x: 450, y: 122, size: 52, anchor: 'middle', fill: COLORS.orange }),
    width: 900,
    height: 150,
    colors: 48,
  },
};

/** A voucher with a line for tearing it off, which has a notch at both ends. */
function ticket(drawingName, title, subtitle, height = 330) {
  const tear = height;
  const notches = [0, height].map((y) => `<circle cx="${tear}" cy="${y}" r="26"/>`).join('');
  return {
    body:
      `<mask id="notches"><rect width="1029" height="${height}" rx="36" fill="#fff"/><g fill="#000">${notches}</g></mask>` +
      `<g mask="url(#notches)"><rect width="1029" height="${height}" fill="${COLORS.yellow}"/><rect width="${tear}" height="${height}" fill="${COLORS.pale}"/><circle cx="1010" cy="20" r="130" fill="#FFC945"/></g>` +
      `<path d="M${tear} 48V${height - 40}" stroke="${COLORS.white}" stroke-width="7" stroke-dasharray="2 20" stroke-linecap="round"/>` +
      drawing(drawingName, { x: tear * 0.18, y: height * 0.18, size: height * 0.64 }) +
      text(title, { x: tear + 60, y: height / 2 - 4, size: 74, font: 'Jost' }) +
      text(subtitle, { x: tear + 62, y: height / 2 + 62, size: 42, weight: 500 }),
    width: 1029,
    height,
  };
}

const promos = {
  'VouchersBanner.png': ticket('wrapped-gift', 'Treats for you', 'Claim your vouchers here', 360),
  'GoVoucher.png': ticket('automobile', 'Ride voucher', 'For your next zarvikgo trip'),
  'VoucherCar.png': picture('automobile', 168),
  'VoucherStub.png': {
    body: `<mask id="edge"><rect width="270" height="330" fill="#fff"/>${[0, 1, 2, 3, 4, 5].map((i) => `<circle cx="270" cy="${27 + i * 55}" r="16" fill="#000"/>`).join('')}</mask><rect width="300" height="330" rx="30" fill="${COLORS.pale}" mask="url(#edge)"/>`,
    width: 270,
    height: 330,
    colors: 16,
  },
  'ReferralBackground.png': lightBackground([
    [0.5, 0.16, 0.36, COLORS.cream],
    [0.02, 0.02, 0.2, SOFT_YELLOW],
    [0.98, 0.99, 0.3, COLORS.pale],
    [0.98, 0.99, 0.16, COLORS.yellow],
  ]),
  'NoVouchers.png': scene([
    ['ticket', 47, 58, 48],
    ['hourglass-not-done', 80, 30],
  ]),
  'EmptySearch.png': scene([['magnifying-glass-tilted-left', 50, 54, 49]], { floor: false }),
  'VoucherClaimed.png': scene(
    [
      ['ticket', 47, 58, 52],
      ['party-popper', 78, 30, 28],
    ],
    { floor: false },
  ),
};

const location = {
  'Pin.png': picture('pin', 180),
  'MapIcon.png': shape('map-trifold-fill', { size: 72, fill: COLORS.orange }),
  'DestinationIcon.png': shape('map-pin-fill', { size: 72, fill: COLORS.orange }),
  'GpsDenied.png': scene([
    ['world-map', 50, 56],
    ['no-entry', 69, 28, 38],
  ]),
};

/** The pictures of the start, the sign-in, the home, the menu, the places and the promotions. */
export const app = {
  ...prefixPaths('src/assets/images/', { ...icons, ...start }),
  'src/assets/images/HidePassword.png': shape('eye-slash', { size: 72, fill: COLORS.gray }),
  'src/assets/images/ShowPassword.png': shape('eye', { size: 72, fill: COLORS.orange }),
  'src/assets/images/user-icon.png': {
    body: `<circle cx="120" cy="120" r="120" fill="${COLORS.pale}"/>${glyph('user-fill', { x: 50, y: 46, size: 140, fill: COLORS.orange })}`,
    width: 240,
    height: 240,
  },
  ...alerts,
  ...prefixPaths('src/assets/images/CustomerAppBottomTabIcons/', tabs),
  ...prefixPaths('src/assets/icons/', smallIcons),
  ...prefixPaths(
    'src/assets/zarvik/icons/menu/',
    Object.fromEntries(Object.entries(services).map(([name, drawingName]) => [`${name}.png`, tile(drawingName)])),
  ),
  ...prefixPaths('src/assets/superapp/', superapp),
  ...headers,
  ...prefixPaths('src/superapp/spare/home/assets/', comingSoon),
  ...prefixPaths('src/assets/images/promos/', promos),
  ...prefixPaths('src/assets/images/location/', location),
};
