export { ZarvikFoodContactUs } from './ContactUs';
export { ZarvikFoodPrivacyPolicy, ZarvikFoodTermsAndConditions } from './legalPages';
