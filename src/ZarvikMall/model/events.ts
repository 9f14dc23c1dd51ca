export type MallEvent =
  | 'refreshZarvikmallShoppingCart'
  | 'refreshCheckoutData'
  | 'refreshAddress'
  | 'refreshZarvikmallNotifications'
  | 'ZarvikMallWalletRefreshAccountBalance';

const listeners = new Set<{ event: MallEvent; hear: () => void }>();

/** Tells the screens that are open; those that open later hear nothing of it. */
export function emitMallEvent(event: MallEvent) {
  for (const listener of [...listeners]) if (listener.event === event) listener.hear();
}

/** For the screens that stay: it is sent also when the screen that asks has gone by then. */
export function emitMallEventsLater(delay: number, ...events: MallEvent[]) {
  setTimeout(() => events.forEach(emitMallEvent), delay);
}

export function onMallEvent(event: MallEvent, hear: () => void): () => void {
  const listener = { event, hear };
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
