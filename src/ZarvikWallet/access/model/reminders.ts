import type { Reminder } from '../components/states/ReminderPage';

const ofBoth = (type: 'TPIN' | 'MPIN'): Reminder[] => [
  ['Use a ', 'secure', ` ${type} combination`],
  ['', 'Remember', ` your ${type}`],
  ['', 'Never share', ` your ${type} with anyone`],
];

export const TPIN_REMINDERS = ofBoth('TPIN');
export const MPIN_REMINDERS: Reminder[] = [
  ...ofBoth('MPIN'),
  ['If you think your MPIN is no longer a secret, ', 'change your', ' MPIN immediately'],
];
