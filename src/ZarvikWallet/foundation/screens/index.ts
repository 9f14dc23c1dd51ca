export { OTPValidator as ZarvikWalletOTPValidator } from './OTPValidator';
export { ReviewAndConfirm as ZarvikWalletReviewAndConfirm } from './ReviewAndConfirm';
export { TermsConditions as ZarvikWalletTermsConditions } from './TermsConditions';
export { TPINValidator as ZarvikWalletTPINValidator } from './TPINValidator';
