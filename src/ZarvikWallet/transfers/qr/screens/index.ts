export {
  ZarvikWalletMerchantPaymentReceipt,
  ZarvikWalletMerchantPaymentSummary,
  ZarvikWalletMerchantPaymentTransaction,
} from './merchantScreens';
export { ZarvikWalletScanQrHome } from './ZarvikWalletScanQrHome';
