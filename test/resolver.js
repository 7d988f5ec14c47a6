/** Makes component tests use the browser versions of `App/platform/*.ts`, which work without native code. */
const { existsSync } = require('node:fs');
const { sep } = require('node:path');
const resolveNative = require('react-native-reanimated/jest/resolver');

const platformFolder = `${sep}App${sep}platform${sep}`;
module.exports = (request, options) => {
  const filePath = resolveNative(request, options);
  const isPhoneVersion = filePath.includes(platformFolder) && filePath.endsWith('.ts') && !filePath.endsWith('.web.ts');
  if (!isPhoneVersion) return filePath;
  const browserVersion = filePath.replace(/\.ts$/, '.web.ts');
  return existsSync(browserVersion) ? browserVersion : filePath;
};
