import type { Page } from 'playwright-core';
import type { Sandbox } from '../../sandbox/server.ts';
import { requestsFor } from './sandbox.ts';
import { fillIn, passTime, press, see, tap } from './steps.ts';

export async function enterShopFirstTime(page: Page) {
  await press(page, 'Mall', 'Slide 3', 'Get Started');
  await see(page, 'Discover');
}

export const sheetButton = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true });

/** The data of the last signed form that was sent to this endpoint of the shop. */
export const lastFormData = (sandbox: Sandbox, endpoint: string) =>
  JSON.parse(String(requestsFor(sandbox, endpoint).at(-1)?.variables.data));

export const choosePaymentMethod = (page: Page, method: string) => press(page, 'See all', method);

/** Presses "Place Order", which the app handles half a second after the last press. */
export async function placeOrder(page: Page) {
  await press(page, 'Place Order');
  await passTime(page, 500);
}

/** Fills in the empty form for an address, saves it and returns to the checkout with it. */
export async function enterFirstAddress(page: Page, name: string, number: string) {
  await fillIn(page, { 'Full Name': name, 'Contact Number': number });
  await press(page, 'Select Region', 'National Capital Region', 'Select District', 'Fourth District');
  await press(page, 'Select City', 'Makati', /^Address\(/);
  const street = page.getByRole('textbox', { name: /^Address\(/ });
  await street.fill('ayala mus');
  await see(page, /^Ayala Museum/);
  await street.fill('ayala musk');
  await see(page, 'No results found');
  await street.fill('ayala mus');
  await press(page, /^Ayala Museum/, 'Save');
  await tap(page.getByText('Address Added!'));
  await passTime(page, 1000);
  await press(page, new RegExp(`^${name}.*Default`));
}
