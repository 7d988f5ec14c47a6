import NetInfo from '@react-native-community/netinfo';

export type NetworkMonitor = {
  /** Checks the connection now. An unknown state counts as not connected. */
  isConnected(): Promise<boolean>;
  /** Reports the current state and each change. Returns the unsubscribe function. */
  listen(listener: (connected: boolean) => void): () => void;
};

// By default, an iPhone also asks a Google server once a minute whether the internet can be reached.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const network: NetworkMonitor = {
  isConnected: async () => (await NetInfo.refresh()).isConnected === true,
  listen: (listener) => NetInfo.addEventListener((state) => listener(state.isConnected === true)),
};
