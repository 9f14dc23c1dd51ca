export { SelectedBookingDetails } from './SelectedBookingDetails';
export { AllActivities, Cancelled, Completed, OnGoing } from './tripLists';
export { ZarvikGoPaymentDetails } from './ZarvikGoPaymentDetails';
