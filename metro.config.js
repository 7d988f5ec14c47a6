const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const sheet = path.join('react-native-web', 'dist', 'exports', 'StyleSheet', 'index.js');
const laterCode = path.join(__dirname, 'App/platform/laterCode.js');

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web') {
    // Left and right in styles turn with the writing direction, as they do on phones.
    if (name === './preprocess' && context.originModulePath.endsWith(sheet))
      return { type: 'sourceFile', filePath: path.join(__dirname, 'App/platform/webStyles.js') };
    if (name === 'expo/internal/async-require-module' && context.originModulePath !== laterCode)
      return { type: 'sourceFile', filePath: laterCode };
  }
  return context.resolveRequest(context, name, platform);
};

// Whatever two late screens share goes into one script, which Expo's page loads before anything shows. Here the page
// only names it, and the scripts that use it; `laterCode.js` loads it with the first of them.
const serialize = config.serializer.customSerializer;
config.serializer.customSerializer = async (entry, polyfills, graph, options) => {
  const built = await serialize(entry, polyfills, graph, options);
  const shared = built.artifacts?.find(({ originFilename }) => originFilename.endsWith('__common.js'));
  if (!shared) return built;
  shared.metadata.isAsync = true;
  const inShared = new Set(shared.metadata.modulePaths);
  const usesIt = (file) =>
    [...graph.dependencies.get(file).dependencies.values()].some(({ absolutePath }) => inShared.has(absolutePath));
  const users = built.artifacts.filter(
    (part) => part !== shared && part.metadata.isAsync && part.metadata.modulePaths.some(usesIt),
  );
  const address = ({ filename }) => `/${filename}`;
  const note = JSON.stringify({ script: address(shared), users: users.map(address) });
  // The kind of part that is written into the page as it is.
  const tag = `<script type="application/json" id="shared-code">${note}</script>`;
  built.artifacts.push({ type: 'css-external', filename: '', originFilename: '', metadata: {}, source: tag });
  return built;
};

module.exports = config;
