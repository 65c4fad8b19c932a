import { getNetworkStateAsync } from 'expo-network'

export const network = {
  /** Whether there is a connection at all. Only a request can tell whether a server can be reached. */
  async isOnline(): Promise<boolean> {
    const { isConnected, isInternetReachable } = await getNetworkStateAsync()
    // Android reports no connection for types that it does not know, such as a cable.
    return isConnected !== false || isInternetReachable === true
  },
}
