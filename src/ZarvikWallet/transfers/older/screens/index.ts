export { ZarvikWalletMerchantPayment, ZarvikWalletScanQR } from './scanners';
export { ZarvikWalletScanQRConfirm, ZarvikWalletSendMoney } from './sendForms';
export { ZarvikWalletMerchantPaymentConfirm } from './ZarvikWalletMerchantPaymentConfirm';
