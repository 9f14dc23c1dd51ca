import { type ComponentType, lazy } from 'react';

/** A screen that loads when it is first shown, and loads anew when that failed and somebody presses "Retry". */
export function lazyScreen<Props extends object>(load: () => Promise<ComponentType<Props>>): ComponentType<Props> {
  const attempt = () =>
    lazy(async () => {
      try {
        return { default: await load() };
      } catch (fault) {
        Screen = attempt();
        throw fault;
      }
    });
  let Screen: ComponentType<any> = attempt();
  // biome-ignore lint/correctness/noComponentHookFactories: made once for each route, not while drawing
  return function LazyScreen(props: Props) {
    return <Screen {...props} />;
  };
}
