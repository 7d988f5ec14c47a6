/** Settings for an exported web build that Metro has no switch for. A development build goes through unchanged. */
module.exports = function finishBuild(config) {
  const serialize = config.serializer.customSerializer;
  config.serializer.customSerializer = async (entry, polyfills, graph, options) => {
    const built = await serialize(entry, polyfills, graph, options);
    if (graph.transformOptions.platform === 'web' && built.artifacts) {
      keepSharedCodeForLater(built.artifacts, graph);
      compileAhead(built.artifacts);
    }
    return built;
  };
  return config;
};

/**
 * Whatever two late screens share goes into one script, which Expo's page loads before anything shows. Here the page only
 * names it, and the scripts that use it; `App/platform/laterCode.js` loads it with the first of them.
 */
function keepSharedCodeForLater(parts, graph) {
  const shared = parts.find(({ originFilename }) => originFilename.endsWith('__common.js'));
  if (!shared) return;
  const inShared = new Set(shared.metadata.modulePaths);
  const usesIt = (file) =>
    [...graph.dependencies.get(file).dependencies.values()].some(({ absolutePath }) => inShared.has(absolutePath));
  const users = parts.filter(({ metadata }) => metadata.isAsync && metadata.modulePaths.some(usesIt));
  shared.metadata.isAsync = true;

  const address = ({ filename }) => `/${filename}`;
  const note = JSON.stringify({ script: address(shared), users: users.map(address) });
  const tag = `<script type="application/json" id="shared-code">${note}</script>`;
  // The kind of part that is written into the page as it is.
  parts.push({ type: 'css-external', filename: '', originFilename: '', metadata: {}, source: tag });
}

/** The first screen needs most of the first scripts: a browser that is told so compiles them while it loads them. */
function compileAhead(parts) {
  const first = parts.filter(({ type, metadata }) => type === 'js' && !metadata.isAsync);
  for (const script of first) {
    script.source = `//# allFunctionsCalledOnLoad\n${script.source}`;
    const map = parts.find(({ filename }) => filename === `${script.filename}.map`);
    if (!map) continue;
    const places = JSON.parse(map.source);
    // Everything stands one line further down.
    map.source = JSON.stringify({ ...places, mappings: `;${places.mappings}` });
  }
}
