import { readFileSync } from 'node:fs';
import { join } from 'node:path';

export const folder = join(import.meta.dirname, 'drawn');

export const size = { width: 800, height: 600 };

const read = new Map<string, Uint8Array<ArrayBuffer> | undefined>();

/** The picture of that name: "suv-white/3-1". */
export function readPicture(name: string): Uint8Array<ArrayBuffer> | undefined {
  if (!/^[\w-]+\/[\w-]+$/.test(name)) return undefined;
  if (!read.has(name)) {
    try {
      read.set(name, new Uint8Array(readFileSync(join(folder, `${name}.webp`))));
    } catch {
      read.set(name, undefined);
    }
  }
  return read.get(name);
}
