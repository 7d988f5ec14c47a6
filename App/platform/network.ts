import NetInfo from '@react-native-community/netinfo';

export type Network = {
  /** Reads the network again; an unknown state counts as not connected. */
  isConnected(): Promise<boolean>;
  /** Reports the present state and then each change; returns the stop function. */
  listen(listener: (connected: boolean) => void): () => void;
};

export const network: Network = {
  isConnected: async () => (await NetInfo.refresh()).isConnected === true,
  listen: (listener) => NetInfo.addEventListener((state) => listener(state.isConnected === true)),
};
