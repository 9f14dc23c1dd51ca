import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../harness/app.ts';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test('vouchers are listed, found by their code, claimed once and used', async () => {
  const { page, sandbox } = await openApp({ as: '9171234567' });
  sandbox.next('getVouchers', 'lose');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await press(page, 'Vouchers');
  await page.getByText('Network error occurred. Please check your internet connection.').waitFor();
  await press(page, 'OK');
  await press(page, 'Retry');

  const names = page.getByText(/^(Office hours|Barkada ride|₱50 off your ride|Payday treat|Secret code)$/);
  await names.first().waitFor();
  expect(await names.allTextContents()).toEqual(['Office hours', 'Barkada ride', '₱50 off your ride', 'Payday treat']);
  await page.getByText('₱100 remaining').waitFor();

  const search = page.getByPlaceholder('Enter voucher code');
  await search.fill('LIHIM');
  await page.getByText('No Results Found').waitFor();
  await search.fill('LIHIM60');
  await page.getByRole('button', { name: 'Claim' }).dblclick();
  await page.getByText('Voucher Claimed').waitFor();
  expect(sandbox.requests.filter(({ operation }) => operation === 'postCollectVoucher')).toHaveLength(1);
  await page.getByText('Voucher Claimed').waitFor({ state: 'detached' });

  await press(page, 'Clear search');
  await page.getByText('Office hours').waitFor();
  expect(await names.allTextContents()).toContain('Secret code');
  await page.getByRole('button', { name: 'T&C' }).first().click();
  await page.getByText('Promo Terms and Conditions').waitFor();
  await press(page, 'Use');
  await page.getByText('Katok ka ulit mamaya!').waitFor();
  await press(page, 'Back');
  await page.getByText('Hello, Maria Santos').waitFor();
});

test("a newcomer gets the welcome voucher for a rider's code", async () => {
  const { page, sandbox } = await openApp();
  // Somebody whose name the server already knows isn't asked for it.
  await page.route('**/auth/graphql/', async (route) => {
    const answer = await (await route.fetch()).json();
    const person = answer.data?.verifyRegistration?.user.person;
    if (person) Object.assign(person, { firstName: 'Ana', lastName: 'Cruz' });
    await route.fulfill({ json: answer });
  });
  await page.getByPlaceholder('Phone Number').fill('9181112222');
  await press(page, 'Continue');
  await page.getByLabel('Code').fill('123456');
  await press(page, 'Continue');

  await page.getByText('Welcome ka-zarvik!').waitFor();
  await page.getByText('₱150.00', { exact: true }).waitFor();
  const claim = page.getByRole('button', { name: 'Claim Now' });
  expect(await claim.isDisabled()).toBe(true);
  const code = page.getByPlaceholder('Driver Referral Code');
  sandbox.next('patchGoReferralUserId', { error: { message: 'No rider has this code. Ask again.' } });
  await code.fill('RICO');
  await claim.click();
  await page.getByText('No rider has this code Ask again', { exact: true }).waitFor();
  await code.fill('RICO07');
  expect(await page.getByText('No rider has this code').count()).toBe(0);
  // Presses that follow the first one closely are taken for double taps.
  const sent = () => sandbox.requests.filter(({ operation }) => operation === 'patchGoReferralUserId').length;
  await expect.poll(() => claim.click({ timeout: 200 }).then(sent, sent), { timeout: 5000 }).toBe(2);
  await page.getByText('Voucher Claimed').waitFor();
  await page.getByText('Katok ka ulit mamaya!').waitFor();
  const person = sandbox.world.people.find(({ mobile }) => mobile === '+639181112222');
  expect(person?.consumer.goReferralDriverCode).toBe('RICO07');
});
