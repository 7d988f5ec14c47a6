import NetInfo from '@react-native-community/netinfo';

export type NetworkMonitor = {
  /** Checks the connection now. An unknown state counts as not connected. */
  isConnected(): Promise<boolean>;
  /** Reports the current state and each change. Returns the unsubscribe function. */
  listen(listener: (connected: boolean) => void): () => void;
};

export const network: NetworkMonitor = {
  isConnected: async () => (await NetInfo.refresh()).isConnected === true,
  listen: (listener) => NetInfo.addEventListener((state) => listener(state.isConnected === true)),
};
