export { ZarvikWalletAccountRecoveryOTP } from './access/screens/ZarvikWalletAccountRecoveryOTP';
export {
  ZarvikWalletCashOutSaveAccount,
  ZarvikWalletCashOutUpdateAccount,
  ZarvikWalletCashOutViewAccount,
} from './cash/banks/screens/savedAccounts';
export { ZarvikWalletCashOutOtherBanks } from './cash/banks/screens/ZarvikWalletCashOutOtherBanks';
export { ZarvikWalletPayVornaForm } from './cash/in/screens/ZarvikWalletPayVornaForm';
export { ZarvikWalletCashOut, ZarvikWalletCashOutHomePage } from './cash/linked/screens/cashOutMenus';
export { ZarvikWalletBDOLinkAccount, ZarvikWalletGcashLinkAccount } from './cash/linked/screens/linkAccounts';
export { ZarvikWalletBDOHomePage, ZarvikWalletGcashHomePage } from './cash/linked/screens/providerHomes';
export { ZarvikWalletBDORegistration, ZarvikWalletGcashRegistration } from './cash/linked/screens/registrations';
export { ZarvikWalletGcashUpdate } from './cash/linked/screens/ZarvikWalletGcashUpdate';
export { BalanceInfo as ZarvikWalletBalanceInfo } from './foundation/screens/BalanceInfo';
export { ZarvikWalletReceiveMoneyLogs } from './logs/screens/ReceiveMoneyLogs';
export { ZarvikWalletNotifications } from './notifications/screens/ZarvikWalletNotifications';
export { ZarvikWalletMerchantPayment, ZarvikWalletScanQR } from './transfers/screens/scanners';
export { ZarvikWalletScanQRConfirm, ZarvikWalletSendMoney } from './transfers/screens/sendForms';
export { ZarvikWalletMerchantPaymentConfirm } from './transfers/screens/ZarvikWalletMerchantPaymentConfirm';
export { ZarvikWalletVerifyResult, ZarvikWalletVerifySetup } from './verification/screens/statusScreens';
export { ZarvikWalletPepVideoCallSchedule } from './verification/screens/ZarvikWalletPepVideoCallSchedule';
