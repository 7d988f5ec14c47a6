import type { Network } from './network';

type Controls = {
  /** Puts the app off or on line; without a value it follows the browser again. */
  set(connected?: boolean): void;
};

const listeners = new Set<(connected: boolean) => void>();
let chosen: boolean | undefined;

const connected = () => chosen ?? (typeof navigator === 'undefined' || navigator.onLine !== false);
const report = () => {
  for (const listener of listeners) listener(connected());
};

if (typeof window !== 'undefined' && 'addEventListener' in window) {
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
}

export const network: Network & Controls = {
  isConnected: async () => connected(),
  listen(listener) {
    listeners.add(listener);
    queueMicrotask(() => listeners.has(listener) && listener(connected()));
    return () => listeners.delete(listener);
  },
  set(next) {
    chosen = next;
    report();
  },
};
