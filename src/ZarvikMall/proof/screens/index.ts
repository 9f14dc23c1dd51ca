export { ZarvikMallOTP } from './OTP';
