/** A looping GIF of one colour on a clear ground. */
export type Animation = {
  size: number;
  color: readonly [red: number, green: number, blue: number];
  /** In hundredths of a second, as the format counts. */
  delay: number;
  /** For each frame: is this point painted? */
  frames: ((x: number, y: number) => boolean)[];
};

const CLEAR = 0;
const PAINTED = 1;
/** Two colours would do with one bit, but the format starts at two. */
const BITS = 2;

const word = (value: number) => [value & 255, value >> 8];
const text = (letters: string) => [...Buffer.from(letters, 'latin1')];

export function encodeGif({ size, color, delay, frames }: Animation): Uint8Array {
  const bytes = [
    ...text('GIF89a'),
    ...[...word(size), ...word(size), 0x80 | (BITS - 1), CLEAR, 0],
    ...[0, 0, 0, ...color, 0, 0, 0, 0, 0, 0],
    ...[0x21, 0xff, 11, ...text('NETSCAPE2.0'), 3, 1, ...word(0), 0],
  ];
  for (const isPainted of frames) {
    const pixels = Array.from({ length: size * size }, (_, i) =>
      isPainted((i % size) + 0.5, Math.floor(i / size) + 0.5) ? PAINTED : CLEAR,
    );
    const clearAfterwards = 2 << 2;
    bytes.push(...[0x21, 0xf9, 4, clearAfterwards | 1, ...word(delay), CLEAR, 0]);
    bytes.push(...[0x2c, ...word(0), ...word(0), ...word(size), ...word(size), 0, BITS]);
    const packed = compress(pixels);
    for (let at = 0; at < packed.length; at += 255) {
      const block = packed.slice(at, at + 255);
      bytes.push(block.length, ...block);
    }
    bytes.push(0);
  }
  bytes.push(0x3b);
  return Uint8Array.from(bytes);
}

/** The format's LZW: codes grow from 3 to 12 bits, then the table starts anew. */
function compress(pixels: number[]): number[] {
  const reset = 1 << BITS;
  const end = reset + 1;
  const bytes: number[] = [];
  let pending = 0;
  let pendingBits = 0;
  let width = BITS + 1;
  let table = new Map<number, number>();

  const write = (code: number) => {
    pending |= code << pendingBits;
    pendingBits += width;
    for (; pendingBits >= 8; pendingBits -= 8) {
      bytes.push(pending & 255);
      pending >>= 8;
    }
  };

  write(reset);
  let [run = 0, ...rest] = pixels;
  for (const pixel of rest) {
    const longer = (run << 8) | pixel;
    const known = table.get(longer);
    if (known !== undefined) {
      run = known;
      continue;
    }
    write(run);
    const next = end + 1 + table.size;
    if (next < 4096) {
      table.set(longer, next);
      if (next === 1 << width) width++;
    } else {
      write(reset);
      table = new Map();
      width = BITS + 1;
    }
    run = pixel;
  }
  write(run);
  write(end);
  if (pendingBits) bytes.push(pending & 255);
  return bytes;
}
