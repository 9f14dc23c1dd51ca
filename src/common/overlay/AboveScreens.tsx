import { Fragment, type ReactNode, useId, useLayoutEffect } from 'react';
import { merge, sharedValue, useShared } from '../hooks/sharedValue';

const lifted = sharedValue<Record<string, ReactNode>>({});

/**
 * Draws its children above all screens while it is mounted. For dialogs that must show even when another screen covers
 * their own. There they are outside of their screen, so they can't use its navigation hooks.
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
