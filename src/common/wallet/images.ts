// The wallet's pictures, for its own screens and for those of the services that pay from it.

export const calendar_icon = require('@/ZarvikWallet/assets/icons/calendar-icon.png');
export const info_icon = require('@/ZarvikWallet/assets/icons/info-icon.png');
export const camera_icon = require('@/ZarvikWallet/assets/icons/camera-icon.png');
export const camera_circle = require('@/ZarvikWallet/assets/icons/camera-circle.png');
export const circle_check = require('@/ZarvikWallet/assets/icons/circle-check.png');
export const bank_icon = require('@/ZarvikWallet/assets/icons/bank-icon.png');
export const schedule_icon = require('@/ZarvikWallet/assets/icons/schedule-icon.png');
export const upload_icon = require('@/ZarvikWallet/assets/icons/upload-icon.png');
export const no_profile_contact = require('@/ZarvikWallet/assets/icons/no-profile-contact.png');

export const contact_us = {
  email: require('@/ZarvikWallet/assets/icons/contact-us/email.png'),
  phone: require('@/ZarvikWallet/assets/icons/contact-us/phone.png'),
};

export const backgrounds = {
  gradient_bg: require('@/ZarvikWallet/assets/images/backgrounds/gradient-bg.png'),
  gradient_tpin: require('@/ZarvikWallet/assets/images/backgrounds/gradient-tpin.png'),
};

export const logos = {
  zarvikwallet_logo: require('@/ZarvikWallet/assets/images/zarvikwallet.png'),
  zarvikwallet_logo2: require('@/ZarvikWallet/assets/images/zarwa2.png'),
  zarvikwallet_logo3: require('@/ZarvikWallet/assets/images/zarwa_splash.png'),
};

export const banner = { banner_logo: require('@/ZarvikWallet/assets/images/banner.png') };
export const home = { home_logo: require('@/ZarvikWallet/assets/images/zarwa-banner.png') };

export const basic = { basic_logo: require('@/ZarvikWallet/assets/images/zarwa-level/basic.png') };
export const verified = { verified_logo: require('@/ZarvikWallet/assets/images/zarwa-level/fully-verified.png') };
export const enterprise = { enterprise_logo: require('@/ZarvikWallet/assets/images/zarwa-level/enterprise.png') };

export const empty_images = {
  empty_search: require('@/ZarvikWallet/assets/images/empty-screens/empty-search.png'),
  empty_activities: require('@/ZarvikWallet/assets/images/empty-screens/empty-activities.png'),
  empty_list: require('@/ZarvikWallet/assets/images/empty-screens/empty-list.png'),
  empty_notifications: require('@/ZarvikWallet/assets/images/empty-screens/empty-notifications.png'),
  empty_fave: require('@/ZarvikWallet/assets/images/empty-screens/empty-fave.png'),
};

export const kyc_intructions = {
  id_good: require('@/ZarvikWallet/assets/images/kyc-instructions/id-good.png'),
  id_not_blurry: require('@/ZarvikWallet/assets/images/kyc-instructions/id-not-blurry.png'),
  id_not_cut: require('@/ZarvikWallet/assets/images/kyc-instructions/id-not-cut.png'),
  id_not_reflective: require('@/ZarvikWallet/assets/images/kyc-instructions/id-not-reflective.png'),
  selfie_correct: require('@/ZarvikWallet/assets/images/kyc-instructions/selfie-correct.png'),
  selfie_wrong: require('@/ZarvikWallet/assets/images/kyc-instructions/selfie-wrong.png'),
  selfie_with_id_correct: require('@/ZarvikWallet/assets/images/kyc-instructions/selfie-with-id-correct.png'),
  selfie_with_id_wrong: require('@/ZarvikWallet/assets/images/kyc-instructions/selfie-with-id-wrong.png'),
};

export const cash_in = { qx_wallet: require('@/ZarvikWallet/assets/images/cash-in-providers/qxwallet.png') };

export const cash_out_providers = {
  instapay: require('@/ZarvikWallet/assets/images/cash-out-providers/instapay.png'),
  pesonet: require('@/ZarvikWallet/assets/images/cash-out-providers/pesonet.png'),
};
