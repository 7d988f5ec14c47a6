import { network } from '@/platform/network';

/** The latest known network state. Always read it from this object, because a copy would become stale. */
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

/** Calls `callback` whenever the phone is online again. Returns a function that unsubscribes. */
export function onReconnect(callback: () => void) {
  let wasOffline = false;
  return network.listen((connected) => {
    if (connected && wasOffline) callback();
    wasOffline = !connected;
  });
}

network.listen(updateConnectionStatus);
