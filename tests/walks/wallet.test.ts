import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../harness/app.ts';

async function openWallet(page: Page) {
  await page.getByText('Wallet', { exact: true }).click();
}

/** Presses the keys that the app itself draws. */
async function press(page: Page, pin: string) {
  for (const digit of pin) await page.getByRole('button', { name: digit, exact: true }).click();
}

/** Types into the boxes of a new PIN or a code; the last digit sends it on. */
async function type(page: Page, title: string, code: string) {
  await page.getByText(title, { exact: true }).waitFor();
  await page.getByLabel('Code', { exact: true }).locator('visible=true').fill(code);
}

test('the wallet opens with its MPIN and shows what is in it', async () => {
  const { page, sandbox } = await openApp({ as: '9171234567' });
  // The home asks for its services again.
  sandbox.next('getAppServices', 'lose');
  await openWallet(page);
  await press(page, '2581');
  await page.getByText('Incorrect MPIN. You can try four (4) more times').waitFor();
  await press(page, '2580');

  await page.getByText('₱5,000.00').waitFor();
  await page.getByText('Fully Verified').waitFor();
  await page.getByText('Recent Transactions').waitFor();
  expect(await page.getByText(/^[+-] ₱/).count()).toBe(5);
  const home = sandbox.requests.findLast(({ operation }) => operation === 'getWallet');
  expect(home?.headers.verifiedlogintoken).toBeTruthy();

  await page.getByText('More', { exact: true }).locator('visible=true').click();
  await page.getByText('Request Money').click();
  await page.getByText('Service Not Available').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();

  await page.getByText('See All').click();
  const rows = page.getByText(/^[+-] ₱/).locator('visible=true');
  await expect.poll(() => rows.count()).toBeGreaterThan(5);
  await rows.first().click();
  await page.getByText('Service Reference Number:').locator('visible=true').waitFor();
});

test.each([
  ['nobody yet', '9170000005', 'Create Your Account', 'Create Account', 'Katok ka ulit mamaya!'],
  ['under review', '9170000011', 'We are evaluating your application', 'OK', 'Hello, Carla Aquino'],
  ['rejected', '9170000012', 'Application has been rejected', 'Create Account', 'Katok ka ulit mamaya!'],
  ['blocked', '9170000013', 'Your account is deactivated', 'OK', 'Hello, Elena Castro'],
  ['on hold', '9170000014', 'Wallet is on hold', 'Recover', 'Registered Mobile No.'],
  ['deleted', '9170000015', 'STOP !', 'OK', 'Hello, Grace Salazar'],
  ['just approved', '9170000016', 'Welcome ka-zarvik, Hector!', 'Skip', 'Set Up your zarvikwallet MPIN'],
])('an account that is %s has its own screen and a way on', async (_, mobile, screen, button, next) => {
  const { page } = await openApp({ as: mobile });
  await openWallet(page);
  await page.getByText(screen).waitFor();
  await page.getByRole('button', { name: button }).click();
  await page.getByText(next).waitFor();
});

test('a wallet that wrong MPINs have blocked is won back with the security answers', async () => {
  const { page } = await openApp({ as: '9171234567' });
  await openWallet(page);
  for (const left of ['four (4) more times', 'three (3)', 'two (2)', 'one (1) more time before']) {
    await press(page, '1111');
    await page.getByText(left).waitFor();
  }
  await press(page, '1111');
  await page.getByText('Help Center').click();

  async function answer(pet: string) {
    await page.getByText('Account Recovery').click();
    await page.getByLabel("What is your mother's maiden name?").fill('Reyes');
    await page.getByLabel('When did you graduate from high school?').fill('03282008');
    await page.getByLabel('What was the name of your first pet?').fill(pet);
    await page.getByRole('button', { name: 'Confirm' }).click();
  }
  await answer('Muning');
  await page.getByText('You have entered incorrect answer(s)').waitFor();
  await page.getByRole('button', { name: 'OK' }).last().click();
  await answer('Bantay');

  await type(page, 'Enter OTP', '123456');
  await page.getByRole('button', { name: 'Confirm' }).locator('visible=true').click();
  await type(page, 'Enter New MPIN', '1359');
  await type(page, 'Confirm New MPIN', '1359');
  await page.getByText('Account Recovery Successful').waitFor();
  await page.getByRole('button', { name: 'OK' }).last().click();

  await press(page, '1359');
  await page.getByText('₱5,000.00').waitFor();
});

test('the first TPIN is made once, also when the answer to it got lost', async () => {
  const { page, sandbox } = await openApp({ as: '9170000006' });
  await openWallet(page);
  await press(page, '2580');
  await page.getByRole('button', { name: 'Cash In', exact: true }).first().click();
  await page.getByRole('button', { name: 'Setup your TPIN' }).click();

  await type(page, 'Enter New TPIN', '777777');
  await page.getByText('Your TPIN must not contain repeating digits ex. 000000').waitFor();
  await type(page, 'Enter New TPIN', '777778');
  await type(page, 'Confirm New TPIN', '777779');
  await page.getByText('TPIN does not match. Please try again.').waitFor();
  sandbox.next('patchPinCode', 'drop');
  await type(page, 'Confirm New TPIN', '777778');
  await page.getByText('No Internet Connection').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.getByText('Setup TPIN Successful!').waitFor();
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByText('Available Balance').waitFor();
});

test('whoever pays without a TPIN makes one first and then goes on paying', async () => {
  const { page } = await openApp({ as: '9170000006' });
  const choose = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await choose('Bills');
  await page.getByText('Received Receipt').scrollIntoViewIfNeeded();
  for (const name of ['Got it!', 'Electricity', 'Luzon Power']) await choose(name);
  await page.getByLabel('Account Number').fill('1234567890');
  await page.getByLabel('Account Name').fill('Ana Villanueva');
  await page.getByLabel('Payment Amount').fill('100');
  for (const name of ['Next', 'Confirm', 'Setup your TPIN']) await choose(name);
  await type(page, 'Enter New TPIN', '147258');
  await type(page, 'Confirm New TPIN', '147258');
  await choose('Done');
  await page.getByText('Enter TPIN').waitFor();
  await press(page, '147258');
  await page.getByText('Transaction Receipt').waitFor();
});

test('without a network the wallet says so and opens at the next try', async () => {
  const { page, sandbox } = await openApp({ as: '9171234567' });
  await page.getByText('Wallet', { exact: true }).waitFor();
  sandbox.next('getUserZarvikWalletData', 'lose');
  await openWallet(page);
  await page.getByText('No Internet Connection').waitFor();
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByText('Enter MPIN').waitFor();
});
