// The pictures that only load shows. `common/presets/billsload` has those that it shares with bills.

export const check_fill_icon = require('./assets/icons/check-fill-icon.png');
export const contact_icon = require('@/assets/load/icons/contact-icon.png');
export const heart_fill_icon = require('./assets/icons/heart-fill.png');
export const heart_no_fill_icon = require('./assets/icons/heart-no-fill.png');
export const heart_selected_fill_icon = require('./assets/icons/heart-selected-fill.png');

export const zarvikload_logo = require('./assets/images/zarvikload-logo.png');
export const zarvikload_sq_logo = require('./assets/images/zarvikload-sq-logo.png');
export const empty_favorite = require('./assets/images/empty-favorite.png');
export const empty_load_item = require('./assets/images/empty-load-item.png');
export const empty_search = require('./assets/images/empty-search.png');
