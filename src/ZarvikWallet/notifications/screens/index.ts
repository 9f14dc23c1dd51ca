export { ZarvikWalletNotificationDetails } from './ZarvikWalletNotificationDetails';
