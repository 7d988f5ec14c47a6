const HINT = '//# allFunctionsCalledOnLoad';
/** As many scripts as a phone has quick cores: each is compiled on one of its own. */
const CORES = 4;

/**
 * The first screen needs most of the first code. Told so, a browser compiles it while it loads, and several scripts side
 * by side. The code keeps its line in each of them, so that one source map serves them all.
 */
exports.compileAhead = function compileAhead(parts) {
  for (const script of parts.filter(({ type, metadata }) => type === 'js' && !metadata.isAsync)) {
    const lines = script.source.split('\n');
    const cuts = [];
    let length = 0;
    lines.forEach((line, number) => {
      if (length > (script.source.length / CORES) * (cuts.length + 1) && line.startsWith('__d(')) cuts.push(number);
      length += line.length;
    });
    const pieces = [0, ...cuts].map((start, index) =>
      [HINT, ...Array(start).fill(''), ...lines.slice(start, cuts[index])].join('\n'),
    );

    const last = pieces.pop();
    const earlier = pieces.map((source, index) => ({
      ...script,
      filename: script.filename.replace('.js', `-${index + 1}.js`),
      source,
    }));
    parts.push(...earlier);
    script.source = last;
    script.metadata = {
      ...script.metadata,
      requires: [...script.metadata.requires, ...earlier.map(({ filename }) => filename)],
    };

    const map = parts.find(({ filename }) => filename === `${script.filename}.map`);
    if (!map) continue;
    const places = JSON.parse(map.source);
    // Below the hint, everything stands one line further down.
    map.source = JSON.stringify({ ...places, mappings: `;${places.mappings}` });
  }
};
