import type { Market } from '../market';

/** The pictures that the marketplace shows, by name: what `build.ts` has to draw. */
export function picturesOf(market: Market): string[] {
  const text = JSON.stringify([
    market.people,
    market.cars,
    market.homes,
    market.items,
    market.offers,
    { path: '/media/site/banner/1-1.webp' },
  ]);
  const names = [...text.matchAll(/"(?:qa|\/media\/site)\/([^"]+)\.(?:jpg|webp)"/g)].map((found) => found[1] ?? '');
  return [...new Set(names)].sort();
}
