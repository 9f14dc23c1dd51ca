import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { notify } from '../../sandbox/world/notifications.ts';
import { openApp } from '../harness/app.ts';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

async function pullDown(page: Page) {
  await page.mouse.move(180, 250);
  await page.mouse.down();
  await page.mouse.move(180, 450, { steps: 5 });
  await page.mouse.up();
}

test('a new notification shows after a pull and opens the wallet', async () => {
  const { page, sandbox } = await openApp({ as: '9170000005' });
  sandbox.next('getNotifications', 'lose');
  await openTab(page, 'Notifications');
  await page.getByText('Something Went Wrong').waitFor();
  await openTab(page, 'Home');
  await openTab(page, 'Notifications');
  await page.getByText('Swipe down to refresh').waitFor();

  const person = sandbox.world.people.find(({ mobile }) => mobile === '+639170000005')!;
  notify(sandbox.world, person, { title: 'Hello!', body: 'Just so.', classification: 'zarvik' });
  notify(sandbox.world, person, { title: 'Open a wallet', body: 'It is free.', classification: 'zarvikwallet' });
  await pullDown(page);
  await page.getByText('Hello!').click();
  await page.getByText('Open a wallet').click();
  await page.getByText('Create Your Account').waitFor();
});

test('announcements open from a push, also when the app starts from it, and lead to web pages', async () => {
  const { page, sandbox, context } = await openApp({ as: '9171234567' });
  await page.getByText('Hello, Maria Santos').waitFor();
  await page.evaluate(`zarvikDevice.openPush({ service: 'GO', data: '{"tripId":"7"}' })`);
  await page.getByText('Katok ka ulit mamaya!').waitFor();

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
