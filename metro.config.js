const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

/** Files of packages that web builds replace with a wrapper. To disable a wrapper, delete its line. */
const webWrappers = new Map(
  Object.entries({
    'react-native-web/dist/exports/StyleSheet/preprocess.js': 'App/platform/webStyles.js',
    'react-native-web/dist/modules/createDOMProps/index.js': 'App/platform/webAttributes.js',
    '@shopify/flash-list/dist/recyclerview/utils/measureLayout.web.js': 'App/platform/webMeasure.js',
  }).map(([file, wrapper]) => [require.resolve(file), path.join(__dirname, wrapper)]),
);

// Settings are compiled into the code: without them in the cache key, a build could contain those of an earlier one.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = `${config.cacheVersion}${JSON.stringify(settings.sort())}`;

config.resolver.resolveRequest = (context, name, platform) => {
  const resolved = context.resolveRequest(context, name, platform);
  const wrapper = webWrappers.get(resolved.filePath);
  // The wrapper itself imports the original file.
  const isReplaced = platform === 'web' && wrapper && context.originModulePath !== wrapper;
  return isReplaced ? { ...resolved, filePath: wrapper } : resolved;
};

// On phones, modules run when they are first used instead of at the app's start.
const { getTransformOptions } = config.transformer;
const lazyModules = { experimentalImportSupport: false, inlineRequires: true };
config.transformer.getTransformOptions = async (entries, options, ...restArgs) => {
  const defaults = await getTransformOptions(entries, options, ...restArgs);
  if (options.platform === 'web') return defaults;
  return { ...defaults, transform: { ...defaults.transform, ...lazyModules } };
};

module.exports = config;
