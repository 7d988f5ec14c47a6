import { readFileSync } from 'node:fs';
import { join } from 'node:path';

export const PICTURE_FOLDER = join(import.meta.dirname, 'drawn');

/** Width and height of pictures by the start of their names. Logos and faces have the shape of job cards. */
const SIZES: Record<string, readonly [width: number, height: number]> = {
  banner: [800, 200],
  face: [650, 600],
  logo: [650, 600],
};
export const getPictureSize = (name: string) => SIZES[name.split(/[-/]/)[0]!] ?? [800, 600];

const cache = new Map<string, Uint8Array<ArrayBuffer> | undefined>();

/** Reads a picture by its name, such as "suv-white/3-1". */
export function readPicture(name: string): Uint8Array<ArrayBuffer> | undefined {
  if (!/^[\w-]+\/[\w-]+$/.test(name)) return undefined;
  if (!cache.has(name)) {
    try {
      cache.set(name, new Uint8Array(readFileSync(join(PICTURE_FOLDER, `${name}.webp`))));
    } catch {
      cache.set(name, undefined);
    }
  }
  return cache.get(name);
}
