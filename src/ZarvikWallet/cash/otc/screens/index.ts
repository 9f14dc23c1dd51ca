export { ZarvikWalletCashOutOTCHome } from './ZarvikWalletCashOutOTCHome';
export { ZarvikWalletCashOutOTCPaymentSummary } from './ZarvikWalletCashOutOTCPaymentSummary';
export { ZarvikWalletCashOutOTCReceipt } from './ZarvikWalletCashOutOTCReceipt';
export { ZarvikWalletCashOutOTCTransaction } from './ZarvikWalletCashOutOTCTransaction';
export { ZarvikWalletCashOutOtcPartners } from './ZarvikWalletCashOutOtcPartners';
export { ZarvikWalletCashOutOtcSeeNearby } from './ZarvikWalletCashOutOtcSeeNearby';
