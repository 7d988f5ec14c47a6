import { network } from '@/platform/network';

/** The latest known network state. Always import it or read it from `connectionState`: a copy would become stale. */
export let isConnected = false;
export const connectionState = {
  get isConnected() {
    return isConnected;
  },
};

export function updateConnectionStatus(isOnline: boolean) {
  isConnected = isOnline;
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
