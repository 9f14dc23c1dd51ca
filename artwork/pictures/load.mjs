import { C } from '../paint/brand.mjs';
import { advert, badge, disc, logo, picture, scene, shape, stackedLogo } from '../paint/recipes.mjs';
import { under } from '../paint/under.mjs';
import { emptyScreens } from './wallet.mjs';

const icons = {
  'check-fill-icon.png': disc('check-bold', { size: 72, ground: C.green }),
  'contact-icon.png': shape('address-book-fill', { size: 84, fill: C.white }),
  'download-icon.png': shape('download-simple-bold', { size: 72, fill: C.orange }),
  'paper-airplane-icon.png': shape('paper-plane-tilt-fill', { size: 60, fill: C.green }),
  'search-icon.png': shape('magnifying-glass-bold', { size: 72, fill: C.orange }),
  'wallet-icon.png': picture('wallet', 120),
  'warning-icon.png': shape('warning-circle-fill', { size: 60, fill: C.red }),
  'heart-fill.png': shape('heart-fill', { size: 72, fill: C.orange }),
  'heart-no-fill.png': shape('heart', { size: 72, fill: C.orange }),
  'heart-selected-fill.png': shape('heart-fill', { size: 72, fill: C.white }),
  'error-icon.png': badge('error', 240),
  'success-icon.png': badge('success', 240),
  'check-icon.png': disc('check-bold', { size: 210, ground: C.green }),
};

const images = {
  'onboarding-logo.png': scene([
    ['load', 47, 68],
    ['sparkles', 79, 24, 30],
    ['coins', 18, 26],
  ]),
  'zarvik-logo.png': logo('', { height: 120 }),
  'load-logo.png': picture('load', 300),
  'zarvikwallet-logo.png': logo('wallet', { height: 84 }),
  'zarvikload-logo.png': logo('load', { height: 150 }),
  'zarvikload-sq-logo.png': stackedLogo('load', { thing: 'load' }),
  'zarvikload-header.png': logo('load', { height: 108 }),
  'empty-activities.png': emptyScreens['empty-activities.png'],
  'empty-favorite.png': emptyScreens['empty-fave.png'],
  'empty-load-item.png': scene([
    ['load', 46, 66],
    ['magnifying-glass-tilted-left', 71, 34, 62],
  ]),
  'empty-notifications.png': emptyScreens['empty-notifications.png'],
  'empty-search.png': emptyScreens['empty-search.png'],
  'Load.png': scene([
    ['load', 50, 68],
    ['high-voltage', 80, 28, 34],
  ]),
};

export const load = {
  ...under('src/ZarvikLoad/assets/icons/', icons),
  ...under('src/ZarvikLoad/assets/images/', images),
  'src/ZarvikLoad/assets/ads/blank.png': advert('', { thing: 'load', ground: C.pale, round: C.white }),
};
