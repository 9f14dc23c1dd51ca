export { ContactsScreen } from './ContactsScreen';
export { ZarvikAddEditLocation } from './ZarvikAddEditLocation';
export { ZarvikLocationAccess } from './ZarvikLocationAccess';
export { ZarvikPinLocation } from './ZarvikPinLocation';
export { ZarvikSavedLocations } from './ZarvikSavedLocations';
export { ZarvikSearchLocation } from './ZarvikSearchLocation';
