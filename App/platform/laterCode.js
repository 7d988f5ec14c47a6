// Stands in for Expo's `import()` in an exported web build: what several late screens share lies in scripts of its own
// there (see dev/divideSharedCode.js), which have to be here before the first of their users runs.
const importLater = require('expo/internal/async-require-module');

const note = typeof document === 'undefined' ? null : document.getElementById('shared-code');

function withSharedCode({ scripts, needs }) {
  return (id, paths, name) => {
    const own = paths?.[id];
    const shared = [needs[own] ?? [], needs[id] ?? []].flat().map((number) => scripts[number]);
    const addresses = own ? [...shared, own] : shared;
    return Promise.all(addresses.map(globalThis.__loadBundleAsync)).then(() => importLater(id, paths, name));
  };
}

module.exports = note ? Object.assign(withSharedCode(JSON.parse(note.textContent)), importLater) : importLater;
