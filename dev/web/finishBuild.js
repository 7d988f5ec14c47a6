const { compileAhead } = require('./compileAhead');
const { divideSharedCode } = require('./divideSharedCode');

/** What Metro has no setting for in an exported web build. A development build goes through unchanged. */
module.exports = function finishBuild(config) {
  const serialize = config.serializer.customSerializer;
  config.serializer.customSerializer = async (entry, polyfills, graph, options) => {
    const built = await serialize(entry, polyfills, graph, options);
    const { platform, customTransformOptions } = graph.transformOptions;
    if (platform === 'web' && built.artifacts) {
      const { environment = 'client' } = customTransformOptions ?? {};
      divideSharedCode(built.artifacts, graph, (file) => options.createModuleId(file, { platform, environment }));
      compileAhead(built.artifacts);
    }
    return built;
  };
  return config;
};
