import { expect, test, vi } from 'vitest';
import { deliverLink, getStartupLink, onLink } from './openedLink';

test('the latest link during the start counts as the initial one, until all screens have closed', () => {
  deliverLink('zarvik://first');
  deliverLink('zarvik://early');
  const handler = vi.fn();
  const stop = onLink(handler);
  deliverLink('zarvik://later');
  expect(handler).toHaveBeenCalledExactlyOnceWith('zarvik://later');
  expect(getStartupLink()).toBe('zarvik://early');
  stop();
  expect(getStartupLink()).toBeNull();
});
