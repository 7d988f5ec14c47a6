/** Builds the JSON file of the app's vector drawings from `pictures/*.svg`: the attributes of their paths. */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseAttributes } from './outline';

const DRAWINGS = ['logo', 'trash', 'fingerprint', 'verified', 'unverified', 'emptySearch', 'call-filled', 'tab-chat'];

export function buildVectorDrawings(file: string) {
  const drawings = DRAWINGS.map((name) => {
    const svg = readFileSync(join(import.meta.dirname, 'pictures', `${name}.svg`), 'utf8');
    const { viewBox, 'stroke-width': strokeWidth } = parseAttributes(svg.match(/<svg[^>]*>/)?.[0] ?? '');
    // Paths without a stroke width have that of the whole drawing.
    const paths = [...svg.matchAll(/<path[^>]*>/g)].map(([tag]) => {
      const { 'stroke-width': pathStrokeWidth = strokeWidth, ...path } = parseAttributes(tag);
      return { ...path, strokeWidth: pathStrokeWidth };
    });
    return [name, { viewBox, paths }];
  });
  writeFileSync(file, `${JSON.stringify(Object.fromEntries(drawings), null, 2)}\n`);
}
