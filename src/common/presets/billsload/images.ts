// The pictures of bills and mobile load that more than one of their rooms shows.

export const check_icon = require('@/ZarvikBills/assets/icons/check_ic.png');
export const paper_airplane_icon = require('@/ZarvikBills/assets/icons/paper-airplane-icon.png');
export const wallet_icon = require('@/ZarvikLoad/assets/icons/wallet-icon.png');
export const warning_icon = require('@/ZarvikLoad/assets/icons/warning-icon.png');

export const zarvikbills = require('@/ZarvikBills/assets/images/zarvikbills.png');
export const zarvikload_header = require('@/ZarvikLoad/assets/images/zarvikload-header.png');
export const zarvikwallet_logo = require('@/ZarvikBills/assets/images/zarvikwallet-logo.png');

export const screen_bg = require('@/ZarvikBills/assets/images/screen-bg.png');

export const empty_activities = require('@/ZarvikLoad/assets/images/empty-activities.png');
export const empty_fave = require('@/ZarvikBills/assets/images/empty-screens/empty-fave.png');
export const empty_search = require('@/ZarvikBills/assets/images/empty-screens/empty-search.png');
