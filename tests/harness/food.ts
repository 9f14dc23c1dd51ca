import type { Page } from 'playwright-core';
import { openApp } from './app.ts';
import { MARIA } from './records.ts';
import { press, see } from './steps.ts';

/** A line for a cart: two Chicken Adobo of Kusina ni Lola. */
export const ADOBO = { id: 1, productid: '101-chicken-adobo', quantity: 2, addons: [10] };

/** From the app's home to Food's, on a phone that has seen the introduction. */
export async function enterFood(page: Page) {
  await page.evaluate(() => localStorage.setItem('ZARVIKFOOD_ONBOARDING', 'false'));
  await press(page, 'Food');
  await see(page, 'Deliver to');
}

/** Opens the app on Food's home, in a world without its advertisements and with its clock held. */
export async function openFoodHome(as = MARIA) {
  const app = await openApp({ as, before: ({ world }) => delete world.settings.foodAdsImages });
  app.sandbox.world.clock.hold();
  await enterFood(app.page);
  return app;
}
