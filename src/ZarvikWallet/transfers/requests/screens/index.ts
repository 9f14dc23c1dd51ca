export { RecipientContacts as ZarvikWalletContacts } from '@/common/contacts/RecipientContacts';
export { ZarvikWalletRequestMoney } from './ZarvikWalletRequestMoney';
export { ZarvikWalletRequestMoneyPending } from './ZarvikWalletRequestMoneyPending';
export { ZarvikWalletRequestMoneyViewDetails } from './ZarvikWalletRequestMoneyViewDetails';
