/** Turns a drawing of strokes and fills into the one outline that a font wants. */
import { readFileSync } from 'node:fs';
import load from 'pathkit-wasm';
import { type Contour, readContours, turnHoles } from './contours';

type Attributes = Record<string, string>;

export const readAttributes = (tag: string): Attributes =>
  Object.fromEntries([...tag.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value]));

function pathData(shape: string, a: Attributes): string {
  const n = (name: string) => Number(a[name] ?? 0);
  if (shape === 'circle') {
    const [x, y, r] = [n('cx'), n('cy'), n('r')];
    return `M${x - r} ${y}A${r} ${r} 0 0 1 ${x + r} ${y}A${r} ${r} 0 0 1 ${x - r} ${y}Z`;
  }
  if (shape === 'rect') {
    const [x, y, r] = [n('x'), n('y'), n('rx')];
    const [w, h] = [n('width') - 2 * r, n('height') - 2 * r];
    const corner = (dx: number, dy: number) => (r ? `a${r} ${r} 0 0 1 ${dx} ${dy}` : '');
    return `M${x + r} ${y}h${w}${corner(r, r)}v${h}${corner(-r, r)}h${-w}${corner(-r, -r)}v${-h}${corner(r, -r)}Z`;
  }
  return a.d ?? '';
}

/**
 * Paints the shapes in their order, as any viewer does: a colour adds, white takes away.
 * Strokes have round ends and corners. The drawing's height becomes `size`.
 */
export async function outliner(size: number): Promise<(svg: string) => Contour[]> {
  const wasm = new URL('../../node_modules/pathkit-wasm/bin/pathkit.wasm', import.meta.url);
  const kit = await load({ wasmBinary: readFileSync(wasm) });
  return (svg) => {
    const [, rootTag = '', body = ''] = svg.match(/<svg([^>]*)>([\s\S]*)<\/svg>/) ?? [];
    const root = readAttributes(rootTag);
    const scale = size / Number(root.viewBox?.split(' ')[3]);
    const whole = kit.NewPath();
    for (const [tag, shape = ''] of body.matchAll(/<(path|circle|rect)[^>]*>/g)) {
      const look = { ...root, ...readAttributes(tag) };
      const area = kit.FromSVGString(pathData(shape, look));
      if (!area) throw new Error(`Not a path: ${tag}`);
      area.transform(scale, 0, 0, 0, scale, 0, 0, 0, 1);
      const line = area.copy();
      line.stroke({
        width: Number(look['stroke-width']) * scale,
        cap: kit.StrokeCap.ROUND,
        join: kit.StrokeJoin.ROUND,
      });
      const paints = [
        { paint: look.fill, part: area },
        { paint: look.stroke, part: line },
      ];
      for (const { paint, part } of paints) {
        if (paint && paint !== 'none') whole.op(part, paint === 'white' ? kit.PathOp.DIFFERENCE : kit.PathOp.UNION);
      }
    }
    whole.simplify();
    return turnHoles(readContours(whole.toCmds()));
  };
}
