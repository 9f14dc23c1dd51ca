import { openApp } from './app.ts';
import { enterFood } from './food.ts';
import type { LaunchOptions } from './launchApp.ts';
import { MARIA } from './sandbox.ts';

/** Opens the app on Food's home, without advertisements. The sandbox's clock is stopped. */
export async function openFoodHome(as = MARIA, size?: LaunchOptions['size']) {
  const app = await openApp({ as, size, prepareSandbox: ({ world }) => delete world.settings.foodAdsImages });
  app.sandbox.world.clock.hold();
  await enterFood(app.page);
  return app;
}
