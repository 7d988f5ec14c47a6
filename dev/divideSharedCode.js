/** A script of fewer characters is not worth its request. */
const LEAST = 30_000;

/**
 * Whatever two late screens share goes into one script, which Expo's page loads before anything shows. This divides it
 * by who uses what, and notes in the page what each late script needs; `App/platform/laterCode.js` loads that first.
 */
function divide(parts, graph, idOf) {
  const shared = parts.find(({ originFilename }) => originFilename.endsWith('__common.js'));
  if (!shared) return;
  // In the order of their definitions in the script.
  const files = shared.metadata.modulePaths.toSorted((one, other) => idOf(one) - idOf(other));
  const definitions = shared.source.split(/^(?=__d\()/m);

  const usersOf = new Map(files.map((file) => [file, []]));
  for (const [user, own] of lateImports(parts, graph, usersOf, idOf))
    for (const file of withImports(own, graph, usersOf)) usersOf.get(file)?.push(user);

  const groups = new Map();
  files.forEach((file, index) => {
    const users = usersOf.get(file);
    const group = groups.get(users.join()) ?? { users, places: new Set(), size: 0 };
    groups.set(users.join(), group);
    group.places.add(index);
    group.size += definitions[index].length;
  });
  const all = [...groups.values()];
  const small = all.filter(({ size }) => size < LEAST);
  const rest = {
    users: [...new Set(small.flatMap(({ users }) => users))],
    places: new Set(small.flatMap(({ places }) => [...places])),
  };

  const needs = {};
  const scripts = [...all.filter((group) => !small.includes(group)), rest].map(({ users, places }, number) => {
    const filename = shared.filename.replace('.js', `-${number + 1}.js`);
    for (const user of users) needs[user] = [...(needs[user] ?? []), number];
    // What others hold leaves its lines empty, so that one source map serves all.
    const kept = definitions.map((text, index) => (places.has(index) ? text : text.replace(/.+/g, '')));
    return { ...shared, filename, source: kept.join(''), metadata: { ...shared.metadata, isAsync: true } };
  });

  const note = JSON.stringify({ scripts: scripts.map(({ filename }) => `/${filename}`), needs });
  const source = `<script type="application/json" id="shared-code">${note}</script>`;
  // The kind of part that is written into the page as it is.
  const tag = { type: 'css-external', filename: '', originFilename: '', metadata: {}, source };
  parts.splice(parts.indexOf(shared), 1, ...scripts, tag);
  for (const { metadata } of parts)
    if (metadata.requires) metadata.requires = metadata.requires.filter((name) => name !== shared.filename);
}

const importsOf = (file, graph) => [...graph.dependencies.get(file).dependencies.values()];
const isLate = ({ data }) => Boolean(data.data.asyncType);

/** Late scripts by their address, and by their ids the modules that are imported late but lie in the shared code. */
function lateImports(parts, graph, shared, idOf) {
  const scripts = parts.filter(({ metadata }) => metadata.isAsync);
  const found = new Map(scripts.map(({ filename, metadata }) => [`/${filename}`, metadata.modulePaths]));
  for (const file of graph.dependencies.keys())
    for (const target of importsOf(file, graph))
      if (isLate(target) && shared.has(target.absolutePath))
        found.set(String(idOf(target.absolutePath)), [target.absolutePath]);
  return found;
}

/** These files, and those of the shared code that they lead to. */
function withImports(files, graph, shared) {
  const found = new Set(files);
  for (const file of found)
    for (const target of importsOf(file, graph))
      if (!isLate(target) && shared.has(target.absolutePath)) found.add(target.absolutePath);
  return found;
}

/** Metro has no setting for this. It touches exported web builds alone. */
module.exports = function divideSharedCode(config) {
  const serialize = config.serializer.customSerializer;
  config.serializer.customSerializer = async (entry, polyfills, graph, options) => {
    const built = await serialize(entry, polyfills, graph, options);
    const { platform, customTransformOptions } = graph.transformOptions;
    if (platform === 'web' && built.artifacts) {
      const { environment = 'client' } = customTransformOptions ?? {};
      divide(built.artifacts, graph, (file) => options.createModuleId(file, { platform, environment }));
    }
    return built;
  };
  return config;
};
