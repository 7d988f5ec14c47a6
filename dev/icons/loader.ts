/** The loading animation: a line that runs along the Z of the logo, without an end. */
import { type Animation, encodeGif } from './gif';

type Point = readonly [x: number, y: number];

const SIZE = 300;
const FRAMES = 30;
const HALF_WIDTH = 22;
const SHOWN = 0.6;
const CORNERS: Point[] = [
  [81, 60],
  [219, 60],
  [81, 240],
  [219, 240],
];

const between = ([ax, ay]: Point, [bx, by]: Point, share: number): Point => [
  ax + (bx - ax) * share,
  ay + (by - ay) * share,
];
const distance = ([ax, ay]: Point, [bx, by]: Point) => Math.hypot(bx - ax, by - ay);

function isNear(point: Point, from: Point, to: Point): boolean {
  const length = distance(from, to);
  const along = ((point[0] - from[0]) * (to[0] - from[0]) + (point[1] - from[1]) * (to[1] - from[1])) / length ** 2;
  return distance(point, between(from, to, Math.min(1, Math.max(0, along || 0)))) <= HALF_WIDTH;
}

const strokes = CORNERS.slice(1).map((to, i) => ({ from: CORNERS[i] ?? to, to }));
const whole = strokes.reduce((sum, { from, to }) => sum + distance(from, to), 0);

/** The parts of the Z between two shares of its length. */
function partsOf(start: number, end: number) {
  let passed = 0;
  return strokes.flatMap(({ from, to }) => {
    const length = distance(from, to) / whole;
    const first = Math.max(0, (start - passed) / length);
    const last = Math.min(1, (end - passed) / length);
    passed += length;
    return first < last ? [{ from: between(from, to, first), to: between(from, to, last) }] : [];
  });
}

const frames: Animation['frames'] = Array.from({ length: FRAMES }, (_, i) => {
  const start = i / FRAMES;
  // What runs out at the end of the Z comes in again at its beginning.
  const parts = [...partsOf(start, start + SHOWN), ...partsOf(start - 1, start - 1 + SHOWN)];
  return (x, y) => parts.some(({ from, to }) => isNear([x, y], from, to));
});

export const loader = () => encodeGif({ size: SIZE, color: [0xff, 0x7f, 0x38], delay: 4, frames });
