import type { Page } from 'playwright-core';
import { press, see, tap } from './steps.ts';

/** The mobile number of a rider. */
export const RICO = '9170000007';
/** A picture to upload as a photo. */
export const PHOTO = 'sandbox/pictures/proof-delivered.png';

export async function chooseMotorcycle(page: Page) {
  await press(page, 'Select Vehicle');
  await tap(page.getByRole('radio', { name: /Motorcycle/ }));
  await press(page, 'Select Vehicle');
  await see(page, 'PHP 65.00');
  await press(page, /^Item Description/, 'Documents');
}

/** Goes online in the riders' app, and opens the parcel for Mika Sy. */
export async function openOrder(page: Page) {
  await press(page, 'Go Online', /Mika Sy/);
}
