// The wallet's pictures, for its own screens and for those of the services that pay from it.

export const calendar_icon = require('@/assets/wallet/icons/calendar-icon.png');
export const info_icon = require('@/assets/wallet/icons/info-icon.png');

export const backgrounds = {
  gradient_bg: require('@/assets/wallet/images/backgrounds/gradient-bg.png'),
  gradient_tpin: require('@/assets/wallet/images/backgrounds/gradient-tpin.png'),
};

export const logos = {
  zarvikwallet_logo: require('@/assets/wallet/images/zarvikwallet.png'),
  zarvikwallet_logo2: require('@/assets/wallet/images/zarwa2.png'),
  zarvikwallet_logo3: require('@/assets/wallet/images/zarwa_splash.png'),
};

export const banner = { banner_logo: require('@/assets/wallet/images/banner.png') };
export const home = { home_logo: require('@/assets/wallet/images/zarwa-banner.png') };

export const empty_images = {
  empty_search: require('@/assets/wallet/images/empty-screens/empty-search.png'),
  empty_activities: require('@/assets/wallet/images/empty-screens/empty-activities.png'),
  empty_list: require('@/assets/wallet/images/empty-screens/empty-list.png'),
  empty_notifications: require('@/assets/wallet/images/empty-screens/empty-notifications.png'),
  empty_fave: require('@/assets/wallet/images/empty-screens/empty-fave.png'),
};
