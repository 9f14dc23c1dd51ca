import { expect, test } from 'vitest';
import { notify } from '../../sandbox/world/notifications.ts';
import { openApp } from '../harness/app.ts';
import { MARIA, personOf } from '../harness/sandbox.ts';
import { openTab, press, pullDown, see } from '../harness/steps.ts';

test('pulling down the notifications shows a new one, which opens the wallet', async () => {
  const { page, sandbox } = await openApp({ as: '9170000005' });
  sandbox.next('getNotifications', 'lose', 2);
  await openTab(page, 'Notifications');
  await see(page, 'Something Went Wrong');
  await openTab(page, 'Home');
  await openTab(page, 'Notifications');
  await see(page, 'Swipe down to refresh');

  const person = personOf(sandbox, '9170000005');
  notify(sandbox.world, person, { title: 'Hello!', body: 'Just so.', classification: 'zarvik' });
  notify(sandbox.world, person, { title: 'Open a wallet', body: 'It is free.', classification: 'zarvikwallet' });
  await pullDown(page);
  await see(page, 'Hello!');

  // If the notifications can't be refetched, the old ones stay.
  sandbox.next('getNotifications', 'lose', 2);
  await openTab(page, 'Home');
  await openTab(page, 'Notifications');
  await see(page, 'Not up to date.');
  await page.getByText('Hello!').click();
  await page.getByText('Open a wallet').click();
  await see(page, 'Create Your Account');
});

test('a push notification opens the announcements, even if it starts the app, and their links open web pages', async () => {
  const { page, sandbox, context } = await openApp({ as: MARIA });
  await see(page, 'Hello, Maria Santos');
  await page.evaluate(`zarvikDevice.openPush({ service: 'GO', data: '{"tripId":"7"}' })`);
  await see(page, 'Start Booking');

  await page.evaluate(`sessionStorage.setItem('zarvikDevice', '{"push":{"type":"ANNOUNCEMENT"}}')`);
  await page.reload();
  await press(page, 'A short pause on Sunday');
  expect(sandbox.requests.at(-1)).toMatchObject({
    operation: 'getAnnouncements',
    variables: { filter: { appFlavor: 'C' } },
  });
  const opened = context.waitForEvent('page');
  await page.getByRole('link', { name: '/pages/privacy' }).click();
  expect((await opened).url()).toBe(`${sandbox.url}/pages/privacy`);
});
