// Stands in for Expo's `import()` in an exported web build: what several late screens share is a script of its own
// there (see dev/web), which has to be here before the first of them runs.
const importLater = require('expo/internal/async-require-module');

const note = typeof document === 'undefined' ? null : document.getElementById('shared-code');
const { script, users } = note ? JSON.parse(note.textContent) : {};

module.exports = Object.assign((id, paths, name) => {
  const own = paths?.[id];
  const parts = [script && (!own || users.includes(own)) && script, own].filter(Boolean);
  const load = globalThis.__loadBundleAsync;
  return Promise.all(parts.map(load)).then(() => importLater(id, paths, name));
}, importLater);
