import { store } from '@/store';
import type { FoodLoaderState } from '@/store/zarvikFood';
import { atSignOut } from '@/utils/sessionLife';

/** How many tasks are running under the loader. */
let working = 0;
atSignOut(() => {
  working = 0;
});

const current = () => store.getState().zarvikFood.loader;

function change(changes: Partial<FoodLoaderState>) {
  store.dispatch({ type: 'SET_ZARVIKFOOD_LOADER', payload: { ...current(), ...changes } });
}

/** The loader over the whole app. `busy` stays until it is hidden, so tasks should use `underFoodLoader`. */
export const foodLoader = {
  busy: (text: string) => change({ isVisible: true, text, type: null }),
  /** Closes by itself after three seconds. */
  done: (text: string, type: 'success' | 'error' = 'success') => change({ isVisible: true, text, type }),
  hide: () => change({ isVisible: false }),
  /** Hides the loader after a task in the background, unless another task still needs it. */
  release() {
    if (working === 0 && current().isVisible) foodLoader.hide();
  },
  /** The same, but a message from `done` stays, so that people can read it. */
  endWait() {
    if (current().type === null) foodLoader.release();
  },
};

/** Shows the loader while `work` runs, and hides it afterwards. If `work` has called `done`, that message stays. */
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
