export { ClaimInsurance } from './ClaimInsurance';
export { ReviewAndConfirm } from './ReviewAndConfirm';
export { SectionC } from './SectionC';
export { InsuranceTicketScreen, TicketDetails } from './tickets';
