export type MallEvent =
  | 'refreshZarvikmallShoppingCart'
  | 'refreshCheckoutData'
  | 'refreshAddress'
  | 'refreshZarvikmallNotifications'
  | 'ZarvikMallWalletRefreshAccountBalance';

const listeners = new Set<{ event: MallEvent; hear: () => void }>();

/** Tells the screens that are open. Screens that open later don't hear of the event. */
export function emitMallEvent(event: MallEvent) {
  for (const listener of [...listeners]) if (listener.event === event) listener.hear();
}

export function onMallEvent(event: MallEvent, hear: () => void): () => void {
  const listener = { event, hear };
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
