export { ZarvikMallContactUs } from './ContactUs';
export { ZarvikMallHelp } from './Help';
export { ZarvikMallSecurity, ZarvikMallTermsAndConditions } from './legal';
export { ZarvikMallMyProfileHome } from './MyProfile';
