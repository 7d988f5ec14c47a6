const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const sheet = path.join('react-native-web', 'dist', 'exports', 'StyleSheet', 'index.js');

config.resolver.resolveRequest = (context, name, platform) => {
  // Browser: left and right in styles turn with the writing direction, as they do on phones.
  if (platform === 'web' && name === './preprocess' && context.originModulePath.endsWith(sheet)) {
    return { type: 'sourceFile', filePath: path.join(__dirname, 'App/platform/webStyles.js') };
  }
  return context.resolveRequest(context, name, platform);
};
module.exports = config;
