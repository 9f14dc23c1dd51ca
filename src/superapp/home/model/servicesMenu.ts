/** One service that the server granted to the user, as far as the menu reads it. */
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
 * The home grid and the sheet behind "More". A service can be hidden in one version of one platform. A service without
 * an `order` is hidden everywhere, but `order` doesn't sort.
 */
export function servicesMenu(services: ServiceEntry[], platform: 'A' | 'I', version: string) {
  const sheet = services.filter((service) => {
    const hiddenIn = platform === 'A' ? service.androidHide : service.iosHide;
    return hiddenIn !== version && service.order != null;
  });
  const grid = sheet.filter((service) => service.initial);
  if (grid.length < sheet.length) grid.push(MORE);
  return { grid, sheet };
}
