export { ChangeProfilePicture } from './ChangeProfilePicture';
export { ItemCamera, ProfileCamera } from './cameras';
export { DriverHomeBottomTab } from './DriverHomeBottomTab';
export { DriverMap } from './DriverMap';
export { DriverProfile } from './DriverProfile';
export { SearchLocationFilter } from './SearchLocationFilter';
export { SelectedDriverDelivery } from './SelectedDriverDelivery';
export { DriverWalletLog } from './walletLogs';
