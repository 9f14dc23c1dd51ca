import { navigationRef } from './navigationRef';

/** Tells whenever another screen has come to the front, whoever opened it, until the returned function is called. */
export function onNewScreen(listener: () => void): () => void {
  const { container } = navigationRef;
  const front = () => (container.isReady() ? container.getCurrentRoute()?.key : undefined);
  let shown = front();
  return container.addListener('state', () => {
    const before = shown;
    shown = front();
    if (shown !== before) listener();
  });
}
