const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const sheet = path.join('react-native-web', 'dist', 'exports', 'StyleSheet', 'index.js');
const element = path.join('react-native-web', 'dist', 'exports', 'createElement', 'index.js');
const lists = path.join('@shopify', 'flash-list', 'dist');

// A build holds its settings; without this it would take those of an earlier build out of the cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = `${config.cacheVersion}${JSON.stringify(settings.sort())}`;

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web') {
    // Left and right in styles turn with the writing direction, as they do on phones.
    if (name === './preprocess' && context.originModulePath.endsWith(sheet))
      return { type: 'sourceFile', filePath: path.join(__dirname, 'App/platform/webStyles.js') };
    if (name.endsWith('/createDOMProps') && context.originModulePath.endsWith(element))
      return { type: 'sourceFile', filePath: path.join(__dirname, 'App/platform/webAttributes.js') };
    if (name.endsWith('/measureLayout') && context.originModulePath.includes(lists))
      return { type: 'sourceFile', filePath: path.join(__dirname, 'App/platform/webMeasure.js') };
  }
  return context.resolveRequest(context, name, platform);
};

// A phone holds all code already: there a module runs when it is first used, not with the start.
const { getTransformOptions } = config.transformer;
const atFirstUse = { experimentalImportSupport: false, inlineRequires: true };
config.transformer.getTransformOptions = async (entries, options, ...more) => {
  const given = await getTransformOptions(entries, options, ...more);
  return options.platform === 'web' ? given : { ...given, transform: { ...given.transform, ...atFirstUse } };
};

module.exports = config;
