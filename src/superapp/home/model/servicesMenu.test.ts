import { expect, test } from 'vitest';
import { type ServiceEntry, servicesMenu } from './servicesMenu';

const service = (key: string, fields: Partial<ServiceEntry> = {}): ServiceEntry => ({
  key,
  label: key,
  initial: true,
  order: 1,
  ...fields,
});
const keys = (entries: ServiceEntry[]) => entries.map((entry) => entry.key).join(' ');

test.each<[string, ServiceEntry[], string, string]>([
  ['no service at all', [], '', ''],
  ['all services in the grid', [service('B', { order: 2 }), service('A')], 'B A', 'B A'],
  ['some services behind "More"', [service('A'), service('B', { initial: false })], 'A more', 'A B'],
  ['no service in the grid', [service('A', { initial: null })], 'more', 'A'],
  ['without an order', [service('A'), service('B', { order: null }), service('C', { order: undefined })], 'A', 'A'],
  ['with order 0', [service('A', { order: 0 })], 'A', 'A'],
  ['hidden in this version', [service('A', { androidHide: '1.2.3' }), service('B', { iosHide: '1.2.3' })], 'B', 'B'],
])('%s', (_, services, grid, sheet) => {
  const menu = servicesMenu(services, 'android', '1.2.3');
  expect([keys(menu.grid), keys(menu.sheet)]).toEqual([grid, sheet]);
});
