/** The loading animation: a line that runs along the logo's Z in an endless loop. */
import { encodeGif, type GifAnimation } from './gif';

type Point = readonly [x: number, y: number];

const SIZE = 300;
const FRAMES = 30;
const HALF_LINE_WIDTH = 22;
const LINE_LENGTH = 0.6;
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

function isNear(point: Point, from: Point, to: Point): boolean {
  const length = distance(from, to);
  const position = ((point[0] - from[0]) * (to[0] - from[0]) + (point[1] - from[1]) * (to[1] - from[1])) / length ** 2;
  return distance(point, interpolate(from, to, Math.min(1, Math.max(0, position || 0)))) <= HALF_LINE_WIDTH;
}

const strokes = CORNERS.slice(1).map((to, i) => ({ from: CORNERS[i] ?? to, to }));
const totalLength = strokes.reduce((sum, { from, to }) => sum + distance(from, to), 0);

function getLinesBetween(start: number, end: number) {
  let passedLength = 0;
  return strokes.flatMap(({ from, to }) => {
    const length = distance(from, to) / totalLength;
    const first = Math.max(0, (start - passedLength) / length);
    const last = Math.min(1, (end - passedLength) / length);
    passedLength += length;
    return first < last ? [{ from: interpolate(from, to, first), to: interpolate(from, to, last) }] : [];
  });
}

const frames: GifAnimation['frames'] = Array.from({ length: FRAMES }, (_, i) => {
  const start = i / FRAMES;
  // The part of the line that has passed the end of the Z continues at its start.
  const lines = [
    ...getLinesBetween(start, start + LINE_LENGTH),
    ...getLinesBetween(start - 1, start - 1 + LINE_LENGTH),
  ];
  return (x, y) => lines.some(({ from, to }) => isNear([x, y], from, to));
});

export const createLoadingGif = () => encodeGif({ size: SIZE, color: [0xff, 0x7f, 0x38], delay: 4, frames });
