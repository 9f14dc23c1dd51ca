export { DriverDeliveriesTab } from '../rider/screens/DriverDeliveriesTab';
export { DriverWallet } from '../rider/screens/DriverWallet';
export { Order } from '../rider/screens/Order';
export { DeliveryVouchers } from './booking/screens/DeliveryVouchers';
export { SectionB } from './claims/screens/SectionB';
export { SectionD } from './claims/screens/SectionD';
export { ZarvikWalletHistory } from './rider/screens/WalletHistory';
