/** What the browser twins of `App/platform/` find in a browser and Node lacks. */
const kept = new Map<string, string>();
globalThis.localStorage ??= {
  get length() {
    return kept.size;
  },
  clear: () => kept.clear(),
  getItem: (key) => kept.get(key) ?? null,
  key: (index) => [...kept.keys()][index] ?? null,
  removeItem: (key) => void kept.delete(key),
  setItem: (key, value) => void kept.set(key, String(value)),
};
