export { ZarvikMallActivities } from './Activities';
export { ZarvikMallMyOrders } from './MyOrders';
export { ZarvikMallNotifications } from './Notifications';
export { ZarvikMallOrderDetails } from './OrderDetails';
