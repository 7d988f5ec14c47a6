/** An endless GIF animation in one colour, on a transparent background. */
export type GifAnimation = {
  size: number;
  color: readonly [red: number, green: number, blue: number];
  /** The time between two frames, in hundredths of a second. */
  delay: number;
  /** One function per frame, which returns whether a point is painted. */
  frames: ((x: number, y: number) => boolean)[];
};

const TRANSPARENT = 0;
const PAINTED = 1;
/** One bit would be enough for two colours, but GIF's minimum is two. */
const BITS_PER_PIXEL = 2;

const toUint16 = (value: number) => [value & 255, value >> 8];
const toBytes = (letters: string) => [...Buffer.from(letters, 'latin1')];

export function encodeGif({ size, color, delay, frames }: GifAnimation): Uint8Array {
  const black = [0, 0, 0];
  const hasColorTable = 0x80;
  const bytes = [
    ...toBytes('GIF89a'),
    // Width, height, and the number of colours.
    ...[...toUint16(size), ...toUint16(size), hasColorTable | (BITS_PER_PIXEL - 1), TRANSPARENT, 0],
    // The four colours: `TRANSPARENT`, `PAINTED` and two that aren't used.
    ...[...black, ...color, ...black, ...black],
    // The extension that repeats the animation; 0 means forever.
    ...[0x21, 0xff, 11, ...toBytes('NETSCAPE2.0'), 3, 1, ...toUint16(0), 0],
  ];
  for (const isPainted of frames) {
    const pixels = Array.from({ length: size * size }, (_, i) => {
      const [column, row] = [i % size, Math.floor(i / size)];
      return isPainted(column + 0.5, row + 0.5) ? PAINTED : TRANSPARENT;
    });
    // The extension with the frame's delay and its transparent colour.
    const clearAfterwards = 2 << 2;
    const hasTransparentColor = 1;
    bytes.push(...[0x21, 0xf9, 4, clearAfterwards | hasTransparentColor, ...toUint16(delay), TRANSPARENT, 0]);
    // The frame's position and size.
    bytes.push(...[0x2c, ...toUint16(0), ...toUint16(0), ...toUint16(size), ...toUint16(size), 0, BITS_PER_PIXEL]);
    // Its pixels in blocks of up to 255 bytes. Each starts with its length, and an empty one ends them.
    const compressed = compress(pixels);
    for (let offset = 0; offset < compressed.length; offset += 255) {
      const block = compressed.slice(offset, offset + 255);
      bytes.push(block.length, ...block);
    }
    bytes.push(0);
  }
  const endOfFile = 0x3b;
  bytes.push(endOfFile);
  return Uint8Array.from(bytes);
}

/**
 * GIF's LZW compression: each code stands for a sequence of pixels that has occurred before. The codes grow from 3 to
 * 12 bits, then the table starts again.
 */
function compress(pixels: number[]): number[] {
  const resetCode = 1 << BITS_PER_PIXEL;
  const endCode = resetCode + 1;
  const bytes: number[] = [];
  let pending = 0;
  let pendingBits = 0;
  let codeWidth = BITS_PER_PIXEL + 1;
  /** Codes of longer sequences. The key is the code of the sequence without its last pixel, followed by that pixel. */
  let table = new Map<number, number>();

  const write = (code: number) => {
    pending |= code << pendingBits;
    pendingBits += codeWidth;
    for (; pendingBits >= 8; pendingBits -= 8) {
      bytes.push(pending & 255);
      pending >>= 8;
    }
  };

  write(resetCode);
  let [sequence = 0, ...rest] = pixels;
  for (const pixel of rest) {
    const extendedSequence = (sequence << 8) | pixel;
    const knownCode = table.get(extendedSequence);
    if (knownCode !== undefined) {
      sequence = knownCode;
      continue;
    }
    write(sequence);
    const nextCode = endCode + 1 + table.size;
    if (nextCode < 4096) {
      table.set(extendedSequence, nextCode);
      if (nextCode === 1 << codeWidth) codeWidth++;
    } else {
      write(resetCode);
      table = new Map();
      codeWidth = BITS_PER_PIXEL + 1;
    }
    sequence = pixel;
  }
  write(sequence);
  write(endCode);
  if (pendingBits) bytes.push(pending & 255);
  return bytes;
}
