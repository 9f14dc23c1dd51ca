import { store } from '@/store';
import type { FoodLoaderState } from '@/store/zarvikFood';
import { atSignOut } from '@/utils/sessionLife';

/** How many pieces of work stand under the loader. */
let working = 0;
atSignOut(() => {
  working = 0;
});

const current = () => store.getState().zarvikFood.loader;

function change(changes: Partial<FoodLoaderState>) {
  store.dispatch({ type: 'SET_ZARVIKFOOD_LOADER', payload: { ...current(), ...changes } });
}

/** The loader over the whole app. A busy one stays until it is hidden, so work goes through `underFoodLoader`. */
export const foodLoader = {
  busy: (text: string) => change({ isVisible: true, text, type: null }),
  /** Goes by itself after three seconds. */
  done: (text: string, type: 'success' | 'error' = 'success') => change({ isVisible: true, text, type }),
  hide: () => change({ isVisible: false }),
  /** For work in the background, which must not uncover a screen whose own work is still under way. */
  release() {
    if (working === 0 && current().isVisible) foodLoader.hide();
  },
  /** The same, but "done" is left to be read. */
  endWait() {
    if (current().type === null) foodLoader.release();
  },
};

/** Shows the loader while `work` runs. However that ends, it is hidden then, unless `work` has made it say "done". */
export async function underFoodLoader<Result>(text: string, work: () => Promise<Result>): Promise<Result> {
  working += 1;
  foodLoader.busy(text);
  try {
    return await work();
  } finally {
    working = Math.max(0, working - 1);
    foodLoader.endWait();
  }
}
