import { getNetworkStateAsync } from 'expo-network'

export const network = {
  /** Whether there is a connection at all; a request tells whether it leads anywhere. */
  async isOnline(): Promise<boolean> {
    const { isConnected, isInternetReachable } = await getNetworkStateAsync()
    // Android calls no network connected whose kind it doesn't know, such as a cable's.
    return isConnected !== false || isInternetReachable === true
  },
}
