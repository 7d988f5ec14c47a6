import { readFileSync } from 'node:fs';
import { join } from 'node:path';

export const PICTURE_FOLDER = join(import.meta.dirname, 'drawn');

export const size = { width: 800, height: 600 };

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
