export { ZarvikWalletBDOHomePage, ZarvikWalletGcashHomePage } from './homes';
export { ZarvikWalletCashOut, ZarvikWalletCashOutHomePage } from './hubs';
export { ZarvikWalletBDOLinkAccount, ZarvikWalletGcashLinkAccount } from './linkCodes';
export { ZarvikWalletBDORegistration, ZarvikWalletGcashRegistration } from './registrations';
export { ZarvikWalletGcashUpdate } from './ZarvikWalletGcashUpdate';
