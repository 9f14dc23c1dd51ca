export { ZarvikWalletHomePage } from './ZarvikWalletHomePage';
export { ZarvikWalletTransactions } from './ZarvikWalletTransactions';
