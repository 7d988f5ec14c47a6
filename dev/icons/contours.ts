/** Closed outlines of lines and quadratic curves, in whole units. */
type Point = readonly [x: number, y: number];
type Segment = { control?: Point; end: Point };
export type Contour = { start: Point; segments: Segment[] };

/** Reads path data that holds only M, L, Q and Z, each with absolute coordinates. */
export function readContours(d: string): Contour[] {
  const contours: Contour[] = [];
  for (const [, verb, rest = ''] of d.matchAll(/([MLQ])([^MLQZ]*)/g)) {
    const [x = 0, y = 0, endX = 0, endY = 0] = (rest.match(/-?[\d.]+(e-?\d+)?/g) ?? []).map((n) =>
      Math.round(Number(n)),
    );
    if (verb === 'M') contours.push({ start: [x, y], segments: [] });
    else contours.at(-1)?.segments.push(verb === 'Q' ? { control: [x, y], end: [endX, endY] } : { end: [x, y] });
  }
  return contours;
}

export const pathOf = (contours: Contour[], place: (point: Point) => Point) =>
  contours
    .map(({ start, segments }) => {
      const curves = segments.map((s) => (s.control ? `Q${place(s.control)} ${place(s.end)}` : `L${place(s.end)}`));
      return `M${place(start)}${curves.join('')}Z`;
    })
    .join('');

const cornersOf = ({ start, segments }: Contour): Point[] => [
  start,
  ...segments.flatMap(({ control, end }) => (control ? [control, end] : [end])),
];

const sides = (points: Point[]) => points.map((a, i) => [a, points[(i + 1) % points.length] ?? a] as const);

const isClockwise = (contour: Contour) =>
  sides(cornersOf(contour)).reduce((area, [[ax, ay], [bx, by]]) => area + ax * by - bx * ay, 0) > 0;

const holds = (outer: Contour, [x, y]: Point) =>
  sides(cornersOf(outer)).filter(
    ([[ax, ay], [bx, by]]) => ay > y !== by > y && x < ax + ((y - ay) * (bx - ax)) / (by - ay),
  ).length %
    2 ===
  1;

function reversed({ start, segments }: Contour): Contour {
  const ends = [start, ...segments.map((s) => s.end)];
  return {
    start: ends.at(-1) ?? start,
    segments: segments.map((s, i) => ({ ...s, end: ends[i] ?? start })).reverse(),
  };
}

/** Fonts tell a hole by its direction, so every contour is turned by the number of contours around it. */
export const turnHoles = (contours: Contour[]): Contour[] =>
  contours.map((contour) => {
    const depth = contours.filter((other) => other !== contour && holds(other, contour.start)).length;
    return isClockwise(contour) === (depth % 2 === 0) ? contour : reversed(contour);
  });
