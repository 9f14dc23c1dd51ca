import { COLORS } from '../paint/brand.mjs';
import { prefixPaths } from '../paint/prefixPaths.mjs';
import { background, badge, companyIcon, disc, logo, picture, scene, shape, stackedLogo } from '../paint/templates.mjs';

const images = {
  'bills-logo.png': picture('bill', 300),
  'zarvikbills_sq_logo.png': stackedLogo('bills', { drawingName: 'bill' }),
  'onboarding/onboarding-1.png': scene([
    ['bill', 47, 66],
    ['light-bulb', 79, 30],
    ['water', 17, 24],
  ]),
  'onboarding/onboarding-2.png': scene([
    ['wallet', 48, 58],
    ['coins', 84, 26],
  ]),
  'onboarding/onboarding-3.png': scene([
    ['clipboard', 47, 64],
    ['magnifying-glass-tilted-left', 72, 34, 58],
  ]),
  'onboarding/onboarding-4.png': scene([
    ['paid', 46, 68],
    ['incoming-envelope', 80, 32, 44],
  ]),
  'onboarding/onboarding-bg.png': background({
    from: '#FFF3D3',
    to: COLORS.white,
    circles: [
      [0.5, 0.34, 0.62, '#FFFAEC'],
      [0.98, 0.98, 0.24, COLORS.pale],
    ],
  }),
  'onboarding/onboarding-zarvikbills.png': logo('bills', { height: 150 }),
};

/** For the screens in `spare`, which nothing opens yet. */
const spare = {
  'icons/failed_ic.png': disc('x-bold', { size: 96, background: COLORS.red }),
  'icons/success_ic.png': disc('check-bold', { size: 96, background: COLORS.green }),
  'icons/search_ic.png': shape('magnifying-glass-bold', { size: 72, fill: COLORS.orange }),
  'icons/question_ic.png': badge('question', 480),
  'icons/more_ic.png': shape('dots-three-circle-fill', { size: 72, fill: COLORS.orange }),
  'icons/bottom-nav-icons/activities_fill_ic.png': shape('clipboard-text-fill'),
  'icons/bottom-nav-icons/activities_ic.png': shape('clipboard-text'),
  'icons/bottom-nav-icons/home_fill_ic.png': shape('house-fill'),
  'icons/bottom-nav-icons/home_ic.png': shape('house'),
  'icons/bottom-nav-icons/notification_fill_ic.png': shape('bell-fill'),
  'icons/bottom-nav-icons/notification_ic.png': shape('bell'),
  'images/zarvik-logo.png': logo('', { height: 120 }),
  'images/wallet.png': picture('wallet', 300),
  'images/bayan.png': companyIcon('phone-call-fill', '#2F7F86'),
  'images/pldt.png': companyIcon('globe-simple-bold', '#3B6EA8'),
  'images/maintenance/maintenance-bg.png': background({
    from: '#FFF3D3',
    to: COLORS.white,
    circles: [
      [0.98, 0.02, 0.3, '#FFE9B0'],
      [0.02, 0.98, 0.28, COLORS.pale],
    ],
  }),
  'images/maintenance/maintenance-bills.png': scene([
    ['bill', 42, 66],
    ['hammer-and-wrench', 79, 34],
  ]),
};

/** Other sub-apps use these too. */
const shared = {
  'icons/check_ic.png': disc('check-bold', { size: 240, background: COLORS.green }),
  'icons/paper-airplane-icon.png': shape('paper-plane-tilt-fill', { size: 60, fill: COLORS.green }),
  'images/zarvikbills.png': logo('bills', { height: 108 }),
  'images/zarvikwallet-logo.png': logo('wallet', { height: 84 }),
  'images/screen-bg.png': background({
    from: '#FFEDC2',
    to: COLORS.white,
    circles: [
      [0.02, 0.04, 0.28, '#FFE4A8'],
      [0.98, 0.14, 0.1, '#FFE4A8', 0.02],
      [0.98, 0.98, 0.2, COLORS.cream],
    ],
  }),
};

export const bills = {
  ...prefixPaths('src/assets/bills/', shared),
  ...prefixPaths('src/ZarvikBills/assets/images/', images),
  ...prefixPaths('src/ZarvikBills/spare/assets/', spare),
};
