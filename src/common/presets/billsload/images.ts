// Pictures that the screens of both bills and load use.

export const check_icon = require('@/assets/bills/icons/check_ic.png');
export const paper_airplane_icon = require('@/assets/bills/icons/paper-airplane-icon.png');
export const wallet_icon = require('@/assets/load/icons/wallet-icon.png');
export const warning_icon = require('@/assets/load/icons/warning-icon.png');

export const zarvikbills = require('@/assets/bills/images/zarvikbills.png');
export const zarvikload_header = require('@/assets/load/images/zarvikload-header.png');
export const zarvikwallet_logo = require('@/assets/bills/images/zarvikwallet-logo.png');

export const screen_bg = require('@/assets/bills/images/screen-bg.png');

export const empty_activities = require('@/assets/wallet/images/empty-screens/empty-activities.png');
export const empty_fave = require('@/assets/wallet/images/empty-screens/empty-fave.png');
