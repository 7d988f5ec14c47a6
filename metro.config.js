const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

/** Files of packages, and what wraps them in a browser. Without its line a package's file is used as it is. */
const wrapped = new Map(
  Object.entries({
    'react-native-web/dist/exports/StyleSheet/preprocess.js': 'App/platform/webStyles.js',
    'react-native-web/dist/modules/createDOMProps/index.js': 'App/platform/webAttributes.js',
    '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web.js': 'App/platform/webMeasure.js',
  }).map(([file, wrapper]) => [require.resolve(file), path.join(__dirname, wrapper)]),
);

// A build holds its settings; without this it would take those of an earlier build out of the cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = `${config.cacheVersion}${JSON.stringify(settings.sort())}`;

config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const wrapper = platform === 'web' && wrapped.get(found.filePath);
  return wrapper && context.originModulePath !== wrapper ? { ...found, filePath: wrapper } : found;
};

// A phone holds all code already: there a module runs when it is first used, not with the start.
const { getTransformOptions } = config.transformer;
const atFirstUse = { experimentalImportSupport: false, inlineRequires: true };
config.transformer.getTransformOptions = async (entries, options, ...more) => {
  const given = await getTransformOptions(entries, options, ...more);
  return options.platform === 'web' ? given : { ...given, transform: { ...given.transform, ...atFirstUse } };
};

module.exports = config;
