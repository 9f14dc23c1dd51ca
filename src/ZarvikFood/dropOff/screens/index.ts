export { ZarvikFoodAddressDetails } from './AddressDetails';
export { ZarvikFoodMapSearch } from './MapSearch';
