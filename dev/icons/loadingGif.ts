/** The loading animation: a line that runs along the logo's Z in an endless loop. */
import { encodeGif, type GifAnimation } from './gif';

type Point = readonly [x: number, y: number];

const SIZE = 300;
const FRAMES = 30;
const HALF_LINE_WIDTH = 22;
/** As a fraction of the length of the Z, like `start` and `end` below. */
const LINE_LENGTH = 0.6;
/** The corners of the Z. */
const CORNERS: Point[] = [
  [81, 60],
  [219, 60],
  [81, 240],
  [219, 240],
];

const interpolate = ([ax, ay]: Point, [bx, by]: Point, fraction: number): Point => [
  ax + (bx - ax) * fraction,
  ay + (by - ay) * fraction,
];
const distance = ([ax, ay]: Point, [bx, by]: Point) => Math.hypot(bx - ax, by - ay);

/** Whether a line with round ends covers the point. */
function isCovered([x, y]: Point, from: Point, to: Point): boolean {
  const [fromX, fromY] = from;
  const [toX, toY] = to;
  // Where the point is along the line: 0 is its start, and 1 its end. It is NaN for a line without length.
  const position = ((x - fromX) * (toX - fromX) + (y - fromY) * (toY - fromY)) / distance(from, to) ** 2;
  const nearestPoint = interpolate(from, to, Math.min(1, Math.max(0, position || 0)));
  return distance([x, y], nearestPoint) <= HALF_LINE_WIDTH;
}

const strokes = CORNERS.slice(1).map((to, i) => ({ from: CORNERS[i] ?? to, to }));
const totalLength = strokes.reduce((sum, { from, to }) => sum + distance(from, to), 0);

/** Returns the parts of the strokes between two positions on the Z, whose start is 0 and whose end is 1. */
function getLinesBetween(start: number, end: number) {
  const lines: { from: Point; to: Point }[] = [];
  let strokeStart = 0;
  for (const { from, to } of strokes) {
    const strokeLength = distance(from, to) / totalLength;
    const first = Math.max(0, (start - strokeStart) / strokeLength);
    const last = Math.min(1, (end - strokeStart) / strokeLength);
    if (first < last) lines.push({ from: interpolate(from, to, first), to: interpolate(from, to, last) });
    strokeStart += strokeLength;
  }
  return lines;
}

const frames: GifAnimation['frames'] = Array.from({ length: FRAMES }, (_, i) => {
  const start = i / FRAMES;
  // The part of the line that has passed the end of the Z continues at its start.
  const lines = [
    ...getLinesBetween(start, start + LINE_LENGTH),
    ...getLinesBetween(start - 1, start - 1 + LINE_LENGTH),
  ];
  return (x, y) => lines.some(({ from, to }) => isCovered([x, y], from, to));
});

export const createLoadingGif = () => encodeGif({ size: SIZE, color: [0xff, 0x7f, 0x38], delay: 4, frames });
