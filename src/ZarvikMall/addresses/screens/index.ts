export { ZarvikMallAddressesForm } from './AddressesForm';
export { ZarvikMallAddressesMenu } from './AddressesMenu';
