export { ZarvikWalletBankTransferBanks, ZarvikWalletBankTransferFavorites } from './fullLists';
export { ZarvikWalletBankTransferHome } from './ZarvikWalletBankTransferHome';
export { ZarvikWalletBankTransferPaymentSummary } from './ZarvikWalletBankTransferPaymentSummary';
export { ZarvikWalletBankTransferReceipt } from './ZarvikWalletBankTransferReceipt';
export { ZarvikWalletBankTransferTransaction } from './ZarvikWalletBankTransferTransaction';
