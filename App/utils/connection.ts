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

network.listen(updateConnectionStatus);
