export { ZarvikMallContactUs } from './ContactUs';
export { ZarvikMallMyFollowing } from './Following';
export { ZarvikMallHelp } from './Help';
export { ZarvikMallSecurity, ZarvikMallTermsAndConditions } from './legal';
export { ZarvikMallMyProfileHome } from './MyProfile';
export { ZarvikMallMyVouchers } from './MyVouchers';
export { ZarvikMallMyWishlist } from './Wishlist';
