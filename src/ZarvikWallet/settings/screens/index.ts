export { ZarvikWalletAccountLimit } from './ZarvikWalletAccountLimit';
export { ZarvikWalletHelpCentreContactUs } from './ZarvikWalletHelpCentreContactUs';
export { ZarvikWalletHelpCentreSecurityPrivacy } from './ZarvikWalletHelpCentreSecurityPrivacy';
export { ZarvikWalletNominateBank } from './ZarvikWalletNominateBank';
export { ZarvikWalletPaymentChart } from './ZarvikWalletPaymentChart';
export { ZarvikWalletSettings } from './ZarvikWalletSettings';
export { ZarvikWalletTransactionLimit } from './ZarvikWalletTransactionLimit';
