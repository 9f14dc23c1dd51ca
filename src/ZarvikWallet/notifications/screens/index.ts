export { ZarvikWalletNotificationDetails } from './ZarvikWalletNotificationDetails';
export { ZarvikWalletNotifications } from './ZarvikWalletNotifications';
