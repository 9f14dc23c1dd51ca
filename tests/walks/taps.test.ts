import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../harness/app.ts';
import { MARIA, requestsFor } from '../harness/records.ts';
import { searchPlace } from '../harness/ride.ts';
import { button, currentRoute, doubleTap, gone, openRoute, openWallet, press, see, seeSoon } from '../harness/steps.ts';

const RICO = '9170000007';

const push = (page: Page) => page.evaluate(`zarvikDevice.openPush({ type: 'ANNOUNCEMENT' })`);

test('the second half of a double tap neither closes a sheet nor chooses in it', async () => {
  const { page, sandbox } = await openApp({ as: MARIA });
  await doubleTap(button(page, 'More'), 'Services');
  await press(page, 'Go', 'Slide 3', 'Get Started', 'Accept', 'Where to?');
  await searchPlace(page, 'Destination', 'Rizal Park');
  await press(page, 'Confirm Destination', 'Confirm Pick-Up');
  await doubleTap(button(page, 'Confirm Booking'), 'Just me');
  await press(page, 'Just me');
  await see(page, 'Finding Driver');
  expect(requestsFor(sandbox, 'tripBook')).toHaveLength(1);
});

test('the side menu and the map of orders outlive a double tap, and the menu goes when a push opens a page', async () => {
  const { page } = await openApp({ as: RICO, flavor: 'D' });
  await doubleTap(page.getByRole('tab', { name: 'Menu' }), 'Sign Out');
  await push(page);
  await see(page, 'Ride safely in the rain');
  await gone(page, 'Sign Out');

  await press(page, 'Back', 'Go Online');
  await doubleTap(button(page, 'Show map'), 'Recipient');
  await button(page, 'Show list').waitFor();
});

test('a push opens its page over a sheet, which is gone afterwards, and over a question, which is back', async () => {
  const { page } = await openApp({ as: MARIA });
  await press(page, 'More');
  await see(page, 'Services');
  await push(page);
  await press(page, 'Now in more cities', 'Back', 'Back');
  await expect.poll(() => currentRoute(page)).toBe('ZarvikLandingHome');
  await gone(page, 'Services');

  await openRoute(page, 'ZarvikLoadHome');
  await seeSoon(page, 'Buy Load!');
  await push(page);
  await press(page, 'Now in more cities', 'Back', 'Back', 'Start');
  await see(page, 'Load Categories');
  await press(page, 'Next', 'Next', 'Finish', 'Back');

  await openWallet(page);
  await openRoute(page, 'ZarvikWalletRequestMoneyPending');
  await press(page, /^Request No.*Tess/, 'Decline');
  await push(page);
  await press(page, 'Now in more cities', 'Back', 'Back');
  await press(page, 'Yes');
  await see(page, 'has been declined.');
});
