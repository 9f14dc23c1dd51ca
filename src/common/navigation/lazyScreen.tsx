import { type ComponentType, lazy } from 'react';

/** Screens whose code got lost on the way: each can be given another try. */
const lost = new Set<() => void>();

/** Lets every screen that didn't load be asked for again. */
export function tryAgain() {
  for (const renew of lost) renew();
  lost.clear();
}

/** A screen that loads when it is first shown. React keeps a failed load for good, so "Retry" needs a new one. */
export function lazyScreen<Props extends object>(load: () => Promise<ComponentType<Props>>): ComponentType<Props> {
  let Screen: ComponentType<any>;
  function renew() {
    Screen = lazy(async () => {
      try {
        return { default: await load() };
      } catch (fault) {
        lost.add(renew);
        throw fault;
      }
    });
  }
  renew();
  // biome-ignore lint/correctness/noComponentHookFactories: made once for each route, not while drawing
  return function LazyScreen(props: Props) {
    return <Screen {...props} />;
  };
}
