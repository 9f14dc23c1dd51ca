export { OTPValidator as ZarvikWalletOTPValidator } from './OTPValidator';
export { TermsConditions as ZarvikWalletTermsConditions } from './TermsConditions';
export { TPINValidator as ZarvikWalletTPINValidator } from './TPINValidator';
