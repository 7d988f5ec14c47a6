/** pictures/*.svg -> the vector drawings that the app draws itself: the attributes of their paths, as they stand. */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { readAttributes } from './outline';

const DRAWINGS = ['logo', 'trash', 'fingerprint', 'verified', 'unverified', 'emptySearch', 'call-filled', 'tab-chat'];

export function buildDrawings(file: string) {
  const drawings = DRAWINGS.map((name) => {
    const svg = readFileSync(join(import.meta.dirname, 'pictures', `${name}.svg`), 'utf8');
    const { viewBox, 'stroke-width': strokeWidth } = readAttributes(svg.match(/<svg[^>]*>/)?.[0] ?? '');
    const paths = [...svg.matchAll(/<path[^>]*>/g)].map(([tag]) => {
      const { 'stroke-width': own = strokeWidth, ...path } = readAttributes(tag);
      return { ...path, strokeWidth: own };
    });
    return [name, { viewBox, paths }];
  });
  writeFileSync(file, `${JSON.stringify(Object.fromEntries(drawings), null, 2)}\n`);
}
