export { ZarvikFoodContactUs } from './ContactUs';
export { ZarvikFoodEmptyCart } from './EmptyCart';
export { ZarvikFoodPrivacyPolicy, ZarvikFoodTermsAndConditions } from './legalPages';
