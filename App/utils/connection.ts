import { network } from '@/platform/network';

/** Read it at the moment of need: the latest report of the network wins. */
export const connectionState = { isConnected: false };
export const isConnected = () => connectionState.isConnected;

export function updateConnectionStatus(isConnected: boolean) {
  connectionState.isConnected = isConnected;
}

/** Callers do not wait for it. */
export async function refreshNetwork() {
  try {
    updateConnectionStatus(await network.isConnected());
  } catch (error) {
    console.warn('The network state is unknown', error);
  }
}

/** Runs `task` whenever the network comes back; returns the stop function. */
export function onReconnect(task: () => void) {
  let wasOffline = false;
  return network.listen((connected) => {
    if (connected && wasOffline) task();
    wasOffline = !connected;
  });
}

network.listen(updateConnectionStatus);
