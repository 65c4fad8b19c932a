import { getNetworkStateAsync } from 'expo-network'

export const network = {
  /** Whether there is a connection at all; a request tells whether it leads anywhere. */
  async isOnline(): Promise<boolean> {
    return (await getNetworkStateAsync()).isConnected !== false
  },
}
