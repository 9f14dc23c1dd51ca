import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../harness/app.ts';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function openMenu(page: Page, entry: string) {
  await page.getByRole('tab', { name: 'Menu' }).click();
  await press(page, entry);
}

test('the password is changed by somebody who knows the old one', async () => {
  const { page, sandbox } = await openApp({ as: '9171234567' });
  await openMenu(page, 'Account Security');
  await press(page, 'Change Password');

  const current = page.getByPlaceholder('Enter Current Password');
  await press(page, 'Confirm');
  await page.getByText('Please enter your password to continue.').waitFor();
  await press(page, 'OK');
  await current.fill('not mine');
  await current.press('Enter');
  await page.getByText('Password is incorrect').waitFor();
  await current.fill('Zarvik#2026');
  await current.press('Enter');

  await page.getByText('Setup New Password').waitFor();
  await press(page, 'Confirm');
  await page.getByText('Length must be at least 8 characters').waitFor();
  await page.getByPlaceholder('Enter New Password').fill('Better1!');
  await page.getByPlaceholder('Confirm Password').fill('Better1?');
  await press(page, 'Confirm');
  await page.getByText('Passwords do not match').waitFor();
  await page.getByPlaceholder('Confirm Password').fill('Better1!');
  await press(page, 'Confirm');
  await press(page, 'Yes');
  await page.getByText('Password Changed').waitFor();
  await press(page, 'OK');
  await page.getByText('Account Security').last().waitFor();
  expect(sandbox.world.people.find(({ mobile }) => mobile === '+639171234567')?.password).toBe('Better1!');
});

test('the profile is edited, and keeps what a franchisee link brought', async () => {
  const { page, sandbox } = await openApp({ as: '9170000005' });
  await openMenu(page, 'Personal Information');
  await page.getByLabel('First Name').fill('  ');
  await press(page, 'Update Profile');
  await page.getByText('Please enter your first name.').waitFor();
  await press(page, 'OK');
  await page.getByLabel('First Name').fill('Joselito');

  await press(page, 'Link zarvik franchisee account');
  await page.getByPlaceholder('Username').fill('teresa.lim');
  await page.getByPlaceholder('Password').fill('Zarvik#2026');
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'Link zarvik franchisee account' }).last().click();
  await page.getByText('Your franchisee account has been linked.').waitFor();
  await press(page, 'OK');

  await page.getByLabel('Franchisee Code').waitFor();
  expect(await page.getByLabel('Referral Code').inputValue()).toBe('TERESA');
  await press(page, 'Update Profile');
  await page.getByText('Profile successfully updated.').waitFor();
  const person = sandbox.world.people.find(({ mobile }) => mobile === '+639170000005');
  expect(person).toMatchObject({ firstName: 'Joselito', consumer: { referralCode: 'TERESA' } });
});
