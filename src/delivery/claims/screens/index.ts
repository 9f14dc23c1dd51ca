export { ClaimInsurance } from './ClaimInsurance';
export { ReviewAndConfirm } from './ReviewAndConfirm';
export { SectionB } from './SectionB';
export { SectionC } from './SectionC';
export { SectionD } from './SectionD';
export { InsuranceTicketScreen, TicketDetails } from './tickets';
