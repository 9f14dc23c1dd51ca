import { Fragment, type ReactNode, useId, useLayoutEffect } from 'react';
import { merge, sharedValue, useShared } from '../hooks/sharedValue';

const lifted = sharedValue<Record<string, ReactNode>>({});

/**
 * Has its children drawn above the navigator, for as long as it is mounted: dialogs of a screen that must show while
 * another one covers it. They lie outside the screen there, so they can't use its navigation hooks.
 */
export function AboveScreens({ children }: { children: ReactNode }) {
  const id = useId();
  useLayoutEffect(() => merge(lifted, { [id]: children }), [id, children]);
  useLayoutEffect(
    () => () => {
      const { [id]: _, ...others } = lifted.get();
      lifted.set(others);
    },
    [id],
  );
  return null;
}

export function ScreensDialogs() {
  return Object.entries(useShared(lifted)).map(([id, dialogs]) => <Fragment key={id}>{dialogs}</Fragment>);
}
