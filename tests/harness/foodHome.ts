import { openApp } from './app.ts';
import { enterFood } from './food.ts';
import { MARIA } from './records.ts';

/** Opens the app on Food's home, in a world without its advertisements and with its clock held. */
export async function openFoodHome(as = MARIA) {
  const app = await openApp({ as, before: ({ world }) => delete world.settings.foodAdsImages });
  app.sandbox.world.clock.hold();
  await enterFood(app.page);
  return app;
}
