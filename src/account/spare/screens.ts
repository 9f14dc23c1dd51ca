export { ForgotPasswordRequest } from './screens/ForgotPasswordRequest';
