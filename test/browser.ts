/**
 * Defines `localStorage`, which the browser versions of `App/platform/` need and Node lacks, and the browser's
 * language, which would otherwise be the machine's.
 */
const items = new Map<string, string>();
globalThis.localStorage ??= {
  get length() {
    return items.size;
  },
  clear: () => items.clear(),
  getItem: (key) => items.get(key) ?? null,
  key: (index) => [...items.keys()][index] ?? null,
  removeItem: (key) => void items.delete(key),
  setItem: (key, value) => void items.set(key, String(value)),
};

globalThis.navigator ??= {} as Navigator;
Object.defineProperty(navigator, 'language', { value: 'en', configurable: true });
