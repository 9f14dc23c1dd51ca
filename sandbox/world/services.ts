/**
 * Which sub-apps have their room in the app. The others are listed as under maintenance, and their
 * activities stay hidden: the app shows what works. Whoever builds a room adds its key here.
 */
const BUILT = new Set(['WALLET', 'BILLS', 'PROMOS']);
const BUILT_ACTIVITIES = new Set<string>([]);

/** One entry of the services menu, as a session grants it. */
export interface ServiceAccess {
  identifier: string;
  displayName: string;
  visible: boolean;
  isEnabled: boolean;
  isMaintenance: boolean;
  isNew: boolean;
  key: string;
  label: string;
  /** Stands on the home grid; the others only in the sheet of all services. */
  initial: boolean;
  newTag: boolean;
  maintenance: boolean;
  androidHide: string | null;
  iosHide: string | null;
  /** Null hides the service. */
  order: number | null;
  status: number;
}

type Row = [key: string, label: string, marks?: { initial?: boolean; newTag?: boolean; hidden?: boolean }];

const ROWS: Row[] = [
  ['WALLET', 'Wallet', { initial: true }],
  ['BILLS', 'Bills', { initial: true, newTag: true }],
  ['PROMOS', 'Promos', { initial: true }],
  ['DELIVERY', 'Delivery', { initial: true }],
  ['GO', 'Go', { initial: true }],
  ['FOOD', 'Food', { initial: true }],
  ['MALL', 'Mall', { initial: true }],
  ['LOAD', 'Load'],
  ['REVUZU', 'Revuzu', { hidden: true }],
];

export function createServices(): ServiceAccess[] {
  return ROWS.map(([key, label, { initial = false, newTag = false, hidden = false } = {}], index) => ({
    identifier: `zarvik${key.toLowerCase()}`,
    displayName: `zarvik${key.toLowerCase()}`,
    visible: true,
    isEnabled: true,
    isMaintenance: !BUILT.has(key),
    isNew: newTag,
    key,
    label,
    initial,
    newTag,
    maintenance: !BUILT.has(key),
    androidHide: null,
    iosHide: null,
    order: hidden ? null : index + 1,
    status: 1,
  }));
}

/** The settings that hide a service's tab among the activities: "1" hides it. */
export function activitySettings(): Record<string, string> {
  const hide = (key: string) => (BUILT_ACTIVITIES.has(key) ? '0' : '1');
  return { hideGoActivities: hide('GO'), hideLoadActivities: hide('LOAD'), hideBillsActivities: hide('BILLS') };
}
