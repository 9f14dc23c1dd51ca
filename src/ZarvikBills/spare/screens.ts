export { Maintenance as ZarvikBillsMaintenance } from './screens/Maintenance';
export { Notifications as ZarvikBillsNotifications } from './screens/Notifications';
export { PaymentProcess as ZarvikBillsPaymentProcess } from './screens/PaymentProcess';
