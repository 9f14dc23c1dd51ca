export { ZarvikWalletHomePage } from './ZarvikWalletHomePage';
