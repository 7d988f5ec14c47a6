import type { NetworkMonitor } from './network';

type TestControls = {
  /** Simulates being online or offline. Without a value, the browser's real state applies again. */
  set(isOnline?: boolean): void;
};

const listeners = new Set<(isOnline: boolean) => void>();
let simulatedState: boolean | undefined;

const isOnline = () => simulatedState ?? (typeof navigator === 'undefined' || navigator.onLine !== false);
const notifyListeners = () => {
  for (const listener of listeners) listener(isOnline());
};

if (typeof window !== 'undefined' && 'addEventListener' in window) {
  window.addEventListener('online', notifyListeners);
  window.addEventListener('offline', notifyListeners);
}

export const network: NetworkMonitor & TestControls = {
  isConnected: async () => isOnline(),
  listen(listener) {
    listeners.add(listener);
    queueMicrotask(() => listeners.has(listener) && listener(isOnline()));
    return () => listeners.delete(listener);
  },
  set(isConnected) {
    simulatedState = isConnected;
    notifyListeners();
  },
};
