import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/** Whether the phone has a connection now. While the phone can't tell, it has none. */
export async function isConnected(): Promise<boolean> {
  const { isConnected: connected } = await getNetworkStateAsync();
  return connected === true;
}

/** Called whenever the phone finds a connection; some phones also tell of the one that they have. Gives what ends it. */
export function onConnected(listener: () => void): () => void {
  const changes = addNetworkStateListener(({ isConnected: connected }) => {
    if (connected) listener();
  });
  return () => changes.remove();
}
