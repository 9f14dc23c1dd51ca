import { useState } from 'react';

/** The props of a `RefreshControl` that turns for as long as a pull is answered, and not when a list is read again by itself. */
export function usePull(read: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);

  async function onRefresh() {
    setRefreshing(true);
    await read();
    setRefreshing(false);
  }

  return { refreshing, onRefresh };
}
