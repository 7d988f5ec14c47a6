import { readFileSync } from 'node:fs';
import loadPathKit from 'pathkit-wasm';
import { type Contour, orientContours, parseContours } from './contours';

type Attributes = Record<string, string>;

export const parseAttributes = (tag: string): Attributes =>
  Object.fromEntries([...tag.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value]));

/** Returns the `d` attribute of a path with the same outline as a circle, a rectangle with round corners or a path. */
function convertToPath(shape: string, attributes: Attributes): string {
  const getNumber = (name: string) => Number(attributes[name] ?? 0);
  if (shape === 'circle') {
    const [x, y, r] = [getNumber('cx'), getNumber('cy'), getNumber('r')];
    return `M${x - r} ${y}A${r} ${r} 0 0 1 ${x + r} ${y}A${r} ${r} 0 0 1 ${x - r} ${y}Z`;
  }
  if (shape === 'rect') {
    const [x, y, r] = [getNumber('x'), getNumber('y'), getNumber('rx')];
    // The straight parts of the sides, without the corners.
    const [w, h] = [getNumber('width') - 2 * r, getNumber('height') - 2 * r];
    const corner = (dx: number, dy: number) => (r ? `a${r} ${r} 0 0 1 ${dx} ${dy}` : '');
    return `M${x + r} ${y}h${w}${corner(r, r)}v${h}${corner(-r, r)}h${-w}${corner(-r, -r)}v${-h}${corner(r, -r)}Z`;
  }
  return attributes.d ?? '';
}

/**
 * Returns a function that converts an SVG drawing into an outline of the height `size`. Coloured shapes are added to it
 * in their order, white ones are cut out. Strokes get round ends and corners.
 */
export async function createOutlineConverter(size: number): Promise<(svg: string) => Contour[]> {
  const wasm = new URL('../../node_modules/pathkit-wasm/bin/pathkit.wasm', import.meta.url);
  const pathKit = await loadPathKit({ wasmBinary: readFileSync(wasm) });
  return (svg) => {
    const [, rootTag = '', body = ''] = svg.match(/<svg([^>]*)>([\s\S]*)<\/svg>/) ?? [];
    const root = parseAttributes(rootTag);
    const [, , , viewBoxHeight] = root.viewBox?.split(' ') ?? [];
    const scale = size / Number(viewBoxHeight);
    const outline = pathKit.NewPath();
    for (const [tag, shape = ''] of body.matchAll(/<(path|circle|rect)[^>]*>/g)) {
      const attributes = { ...root, ...parseAttributes(tag) };
      const fillArea = pathKit.FromSVGString(convertToPath(shape, attributes));
      if (!fillArea) throw new Error(`Not a path: ${tag}`);
      fillArea.transform(scale, 0, 0, 0, scale, 0, 0, 0, 1);
      const strokeArea = fillArea.copy();
      strokeArea.stroke({
        width: Number(attributes['stroke-width']) * scale,
        cap: pathKit.StrokeCap.ROUND,
        join: pathKit.StrokeJoin.ROUND,
      });
      const layers = [
        { color: attributes.fill, area: fillArea },
        { color: attributes.stroke, area: strokeArea },
      ];
      for (const { color, area } of layers) {
        if (color && color !== 'none')
          outline.op(area, color === 'white' ? pathKit.PathOp.DIFFERENCE : pathKit.PathOp.UNION);
      }
    }
    outline.simplify();
    return orientContours(parseContours(outline.toCmds()));
  };
}
