export { ZarvikWalletScanQRTransaction, ZarvikWalletSendMoneyTransaction } from './forms';
export { ZarvikWalletScanQRPaymentSummary, ZarvikWalletSendMoneyPaymentSummary } from './reviews';
export {
  SendMoneyReceipt as ZarvikWalletScanQRReceipt,
  SendMoneyReceipt as ZarvikWalletSendMoneyReceipt,
} from './SendMoneyReceipt';
export { ZarvikWalletSendMoneyFavorites } from './ZarvikWalletSendMoneyFavorites';
