/** Closed outlines in whole units: each segment is a line, or a curve with one or two control points. */
type Point = readonly [x: number, y: number];
type Segment = { controls: Point[]; end: Point };
export type Contour = { start: Point; segments: Segment[] };

/** How Skia numbers the commands of a path; their coordinates follow the number. */
const VERB = { move: 0, conic: 3, close: 5 };

export function readContours(commands: number[][]): Contour[] {
  const contours: Contour[] = [];
  let pen: Point = [0, 0];
  for (const [verb, ...numbers] of commands) {
    if (verb === VERB.close) continue;
    const points: Point[] = [];
    for (let i = 0; i + 1 < numbers.length; i += 2) points.push([numbers[i] ?? 0, numbers[i + 1] ?? 0]);
    const end = points.at(-1) ?? pen;
    if (verb === VERB.move) contours.push({ start: end, segments: [] });
    else if (verb === VERB.conic)
      contours.at(-1)?.segments.push(...halves(pen, points[0] ?? pen, end, numbers.at(-1) ?? 1));
    else contours.at(-1)?.segments.push({ controls: points.slice(0, -1), end });
    pen = end;
  }
  return contours;
}

/** An arc of at most a quarter turn as two plain curves: on our grid the difference is below a unit. */
function halves([ax, ay]: Point, [bx, by]: Point, end: Point, weight: number): Segment[] {
  const [cx, cy] = end;
  const first: Point = [(ax + weight * bx) / (1 + weight), (ay + weight * by) / (1 + weight)];
  const second: Point = [(weight * bx + cx) / (1 + weight), (weight * by + cy) / (1 + weight)];
  const middle: Point = [(first[0] + second[0]) / 2, (first[1] + second[1]) / 2];
  return [
    { controls: [first], end: middle },
    { controls: [second], end },
  ];
}

/** Path data in whole units, each point put where `place` says. */
export function pathOf(contours: Contour[], place: (point: Point) => Point): string {
  const at = (point: Point) => place(point).map(Math.round).join(' ');
  const draw = ({ controls, end }: Segment) => `${'LQC'[controls.length]}${[...controls, end].map(at).join(' ')}`;
  return contours.map(({ start, segments }) => `M${at(start)}${segments.map(draw).join('')}Z`).join('');
}

function sidesOf({ start, segments }: Contour) {
  const corners = [start, ...segments.flatMap(({ controls, end }) => [...controls, end])];
  return corners.map((corner, i) => [corner, corners[i + 1] ?? start] as const);
}

const isClockwise = (contour: Contour) =>
  sidesOf(contour).reduce((area, [[ax, ay], [bx, by]]) => area + ax * by - bx * ay, 0) > 0;

function surrounds(outer: Contour, [x, y]: Point): boolean {
  const crossed = sidesOf(outer).filter(
    ([[ax, ay], [bx, by]]) => ay > y !== by > y && x < ax + ((y - ay) * (bx - ax)) / (by - ay),
  );
  return crossed.length % 2 === 1;
}

function reversed({ start, segments }: Contour): Contour {
  const ends = [start, ...segments.map((segment) => segment.end)];
  const back = segments.map(({ controls }, i) => ({ controls: controls.toReversed(), end: ends[i] ?? start }));
  return { start: ends.at(-1) ?? start, segments: back.reverse() };
}

/** Fonts tell a hole by its direction, so every contour is turned by the number of contours around it. */
export const turnHoles = (contours: Contour[]): Contour[] =>
  contours.map((contour) => {
    const depth = contours.filter((other) => other !== contour && surrounds(other, contour.start)).length;
    return isClockwise(contour) === (depth % 2 === 0) ? contour : reversed(contour);
  });
