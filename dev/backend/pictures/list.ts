import { banner, showrooms } from '../data/gallery';
import type { Market } from '../market';

/** The pictures that the marketplace shows, by name: what `build.ts` has to draw. */
export function picturesOf({ people, cars, homes, items, offers }: Market): string[] {
  const text = JSON.stringify([people, cars, homes, items, offers]);
  const names = [...text.matchAll(/"(?:qa|\/media\/site)\/([^"]+)\.(?:jpg|webp)"/g)].map((found) => found[1] ?? '');
  return [...new Set([...names, banner, ...showrooms])].sort();
}
