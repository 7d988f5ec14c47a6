import { readFileSync } from 'node:fs';
import { join } from 'node:path';

export const folder = join(import.meta.dirname, 'drawn');

/** Each picture is kept large, and small for cards. */
export const sizes = [
  { suffix: '', width: 800, height: 600 },
  { suffix: '.small', width: 400, height: 300 },
] as const;

const read = new Map<string, Uint8Array<ArrayBuffer> | undefined>();

/** The picture of that name ("suv-white/3-1") in the size that serves `width` best. */
export function readPicture(name: string, width: number): Uint8Array<ArrayBuffer> | undefined {
  if (!/^[\w-]+\/[\w-]+$/.test(name)) return undefined;
  const file = `${name}${width <= sizes[1].width ? '.small' : ''}.webp`;
  if (!read.has(file)) {
    try {
      read.set(file, new Uint8Array(readFileSync(join(folder, file))));
    } catch {
      read.set(file, undefined);
    }
  }
  return read.get(file);
}
