export {
  ZarvikWalletCashOutSaveAccount,
  ZarvikWalletCashOutUpdateAccount,
  ZarvikWalletCashOutViewAccount,
} from './savedAccounts';
export { ZarvikWalletCashOutOtherBanks } from './ZarvikWalletCashOutOtherBanks';
