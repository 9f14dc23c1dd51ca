export { ZarvikGoBookingConfirmDestination } from './ZarvikGoBookingConfirmDestination';
export { ZarvikGoBookingConfirmPickup } from './ZarvikGoBookingConfirmPickup';
export { ZarvikGoBookingSelectLocations } from './ZarvikGoBookingSelectLocations';
export { ZarvikGoBookingStart } from './ZarvikGoBookingStart';
