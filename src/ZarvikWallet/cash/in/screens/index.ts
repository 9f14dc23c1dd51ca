export { WalletCashInLanding } from './WalletCashInLanding';
export { WalletCashInPartners } from './WalletCashInPartners';
export { ZarvikWalletDPCashInMethods } from './ZarvikWalletDPCashInMethods';
export { ZarvikWalletDpCashInPaymentSummary } from './ZarvikWalletDpCashInPaymentSummary';
export { ZarvikWalletDpCashInReceipt } from './ZarvikWalletDpCashInReceipt';
export { ZarvikWalletPaymentOptions } from './ZarvikWalletPaymentOptions';
export { ZarvikWalletPayVornaWebView } from './ZarvikWalletPayVornaWebView';
