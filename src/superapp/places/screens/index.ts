export { ContactsScreen } from './ContactsScreen';
export { ZarvikAddEditLocation } from './ZarvikAddEditLocation';
export { ZarvikLocationAccess } from './ZarvikLocationAccess';
export { ZarvikPinLocation } from './ZarvikPinLocation';
export { ZarvikSavedLocations } from './ZarvikSavedLocations';
export { ZarvikSearch } from './ZarvikSearch';
export { ZarvikSearchLocation } from './ZarvikSearchLocation';
