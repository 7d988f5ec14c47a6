/** Component tests run on the browser twins of `App/platform/*.ts`: they really behave, and need no native code. */
const { existsSync } = require('node:fs');
const { sep } = require('node:path');
const native = require('react-native-reanimated/jest/resolver');

const services = `${sep}App${sep}platform${sep}`;
module.exports = (request, options) => {
  const found = native(request, options);
  if (!found.includes(services) || !found.endsWith('.ts') || found.endsWith('.web.ts')) return found;
  const twin = found.replace(/\.ts$/, '.web.ts');
  return existsSync(twin) ? twin : found;
};
