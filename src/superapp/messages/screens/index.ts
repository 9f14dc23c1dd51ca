export { Notifications, ZarvikLandingNotifications } from './Notifications';
export { ZarvikAnnouncements } from './ZarvikAnnouncements';
export { ZarvikSelectedAnnouncement } from './ZarvikSelectedAnnouncement';
