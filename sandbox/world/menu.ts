import type { AppServiceKey } from '@/superapp/home/components/Menu';

/** A service on the app's home, as the response of a login describes it. */
export interface ServiceAccess {
  identifier: string;
  displayName: string;
  visible: boolean;
  isEnabled: boolean;
  isMaintenance: boolean;
  isNew: boolean;
  key: string;
  label: string;
  /** Whether the home shows it directly. The others are only in the sheet with all services. */
  initial: boolean;
  newTag: boolean;
  maintenance: boolean;
  androidHide: string | null;
  iosHide: string | null;
  /** Null hides the service. */
  order: number | null;
  status: number;
}

type Row = [label: string, flags?: { initial?: boolean; newTag?: boolean }];

/** The services, in their order on the home. */
const ROWS: Record<AppServiceKey, Row> = {
  WALLET: ['Wallet', { initial: true }],
  BILLS: ['Bills', { initial: true, newTag: true }],
  PROMOS: ['Promos', { initial: true }],
  DELIVERY: ['Delivery', { initial: true }],
  GO: ['Go', { initial: true }],
  FOOD: ['Food', { initial: true }],
  MALL: ['Mall', { initial: true }],
  LOAD: ['Load'],
  REVUZU: ['Revuzu'],
};

export function createMenu(): ServiceAccess[] {
  return Object.entries(ROWS).map(([key, [label, { initial = false, newTag = false } = {}]], index) => ({
    identifier: `zarvik${key.toLowerCase()}`,
    displayName: `zarvik${key.toLowerCase()}`,
    visible: true,
    isEnabled: true,
    isMaintenance: false,
    isNew: newTag,
    key,
    label,
    initial,
    newTag,
    maintenance: false,
    androidHide: null,
    iosHide: null,
    order: index + 1,
    status: 1,
  }));
}
