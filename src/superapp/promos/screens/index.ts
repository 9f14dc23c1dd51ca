export { DeveloperScreen } from './DeveloperScreen';
export { ReferralScreen } from './ReferralScreen';
export { SelectedVoucherScreen } from './SelectedVoucherScreen';
export { SuperAppPromos } from './SuperAppPromos';
export { VoucherScreen } from './VoucherScreen';
