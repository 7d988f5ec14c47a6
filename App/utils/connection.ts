import { network } from '@/platform/network';

/** The latest known network state. Don't copy it, because it changes. */
export const connectionState = { isConnected: false };
export const isConnected = () => connectionState.isConnected;

export function updateConnectionStatus(isConnected: boolean) {
  connectionState.isConnected = isConnected;
}

export async function refreshNetwork() {
  try {
    updateConnectionStatus(await network.isConnected());
  } catch (error) {
    console.warn('The network state is unknown', error);
  }
}

/** Calls `callback` whenever the network comes back. Returns a function that stops this. */
export function onReconnect(callback: () => void) {
  let wasOffline = false;
  return network.listen((connected) => {
    if (connected && wasOffline) callback();
    wasOffline = !connected;
  });
}

network.listen(updateConnectionStatus);
