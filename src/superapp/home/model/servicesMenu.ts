import type { PlatformOSType } from 'react-native';

/** A service that is available to the user, with the fields that the menu needs. */
export interface ServiceEntry {
  key: string;
  label: string;
  initial?: boolean | null;
  newTag?: boolean | null;
  maintenance?: boolean | null;
  androidHide?: string | null;
  iosHide?: string | null;
  order?: number | null;
}

const MORE: ServiceEntry = { key: 'more', label: 'More' };

/**
 * The services in the grid of the home and in the sheet behind "More". `androidHide` and `iosHide` hide a service in
 * one version of the app. A service without an `order` is always hidden, but `order` isn't used for sorting.
 */
export function servicesMenu(services: ServiceEntry[], platform: PlatformOSType, version: string) {
  const sheet = services.filter((service) => {
    const hiddenIn = platform === 'ios' ? service.iosHide : service.androidHide;
    return hiddenIn !== version && service.order != null;
  });
  const grid = sheet.filter((service) => service.initial);
  if (grid.length < sheet.length) grid.push(MORE);
  return { grid, sheet };
}
