export { EnterPinCode as ZarvikLoadEnterPinCode } from './screens/EnterPinCode';
export { Notifications as ZarvikLoadNotifications } from './screens/Notifications';
