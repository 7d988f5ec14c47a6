import { bannerPicture, showrooms } from '../data/pictureNames';
import type { MarketData } from '../market';

/** Names of all pictures that the demo data uses; `build.ts` draws them. */
export function listPictureNames({ people, cars, homes, items, offers }: MarketData): string[] {
  const text = JSON.stringify([people, cars, homes, items, offers]);
  const names = [...text.matchAll(/"(?:qa|\/media\/site)\/([^"]+)\.(?:jpg|webp)"/g)].map((match) => match[1] ?? '');
  return [...new Set([...names, bannerPicture, ...showrooms])].sort();
}
