import { getNetworkStateAsync } from 'expo-network';

/** Whether the phone has a connection now. While the phone can't tell, it has none. */
export async function isConnected(): Promise<boolean> {
  const { isConnected: connected } = await getNetworkStateAsync();
  return connected === true;
}
