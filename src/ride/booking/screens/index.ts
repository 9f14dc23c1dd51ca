export { ZarvikGoBookingSelectedVoucher } from './ZarvikGoBookingSelectedVoucher';
export { ZarvikGoBookingSummary } from './ZarvikGoBookingSummary';
export { ZarvikGoBookingVehicle } from './ZarvikGoBookingVehicle';
export { ZarvikGoBookingVouchers } from './ZarvikGoBookingVouchers';
