export { ZarvikMallActivities } from './Activities';
export { ZarvikMallNotifications } from './Notifications';
export { ZarvikMallOrderDetails } from './OrderDetails';
