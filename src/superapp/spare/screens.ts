export { ZarvikfoodMerchantComingSoon, ZarvikgoComingSoon } from './home/screens/ComingSoon';
export { ZarvikSearch } from './places/screens/ZarvikSearch';
export { ReferralExistScreen } from './promos/screens/ReferralExistScreen';
