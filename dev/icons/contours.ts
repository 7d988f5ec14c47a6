/** The outline of a glyph. Each segment is a line, or a curve with one or two control points. */
type Point = readonly [x: number, y: number];
type Segment = { controls: Point[]; end: Point };
export type Contour = { start: Point; segments: Segment[] };

/** Skia's numbers for the commands of a path. */
const VERB = { move: 0, conic: 3, close: 5 };

export function parseContours(commands: number[][]): Contour[] {
  const contours: Contour[] = [];
  let currentPoint: Point = [0, 0];
  for (const [verb, ...numbers] of commands) {
    if (verb === VERB.close) continue;
    const points: Point[] = [];
    for (let i = 0; i + 1 < numbers.length; i += 2) points.push([numbers[i] ?? 0, numbers[i + 1] ?? 0]);
    const end = points.at(-1) ?? currentPoint;
    if (verb === VERB.move) contours.push({ start: end, segments: [] });
    else if (verb === VERB.conic)
      contours
        .at(-1)
        ?.segments.push(...conicToQuadratics(currentPoint, points[0] ?? currentPoint, end, numbers.at(-1) ?? 1));
    else contours.at(-1)?.segments.push({ controls: points.slice(0, -1), end });
    currentPoint = end;
  }
  return contours;
}

/**
 * Converts an arc of at most 90 degrees into two quadratic curves. They differ from it by less than a unit of the font.
 */
function conicToQuadratics([ax, ay]: Point, [bx, by]: Point, end: Point, weight: number): Segment[] {
  const [cx, cy] = end;
  const first: Point = [(ax + weight * bx) / (1 + weight), (ay + weight * by) / (1 + weight)];
  const second: Point = [(weight * bx + cx) / (1 + weight), (weight * by + cy) / (1 + weight)];
  const middle: Point = [(first[0] + second[0]) / 2, (first[1] + second[1]) / 2];
  return [
    { controls: [first], end: middle },
    { controls: [second], end },
  ];
}

export function toPathData(contours: Contour[], mapPoint: (point: Point) => Point): string {
  const formatPoint = (point: Point) => mapPoint(point).map(Math.round).join(' ');
  const formatSegment = ({ controls, end }: Segment) =>
    `${'LQC'[controls.length]}${[...controls, end].map(formatPoint).join(' ')}`;
  return contours
    .map(({ start, segments }) => `M${formatPoint(start)}${segments.map(formatSegment).join('')}Z`)
    .join('');
}

function getSides({ start, segments }: Contour) {
  const corners = [start, ...segments.flatMap(({ controls, end }) => [...controls, end])];
  return corners.map((corner, i) => [corner, corners[i + 1] ?? start] as const);
}

const isClockwise = (contour: Contour) =>
  getSides(contour).reduce((area, [[ax, ay], [bx, by]]) => area + ax * by - bx * ay, 0) > 0;

function surrounds(outer: Contour, [x, y]: Point): boolean {
  const crossedSides = getSides(outer).filter(
    ([[ax, ay], [bx, by]]) => ay > y !== by > y && x < ax + ((y - ay) * (bx - ax)) / (by - ay),
  );
  return crossedSides.length % 2 === 1;
}

function reverse({ start, segments }: Contour): Contour {
  const ends = [start, ...segments.map((segment) => segment.end)];
  const reversedSegments = segments.map(({ controls }, i) => ({
    controls: controls.toReversed(),
    end: ends[i] ?? start,
  }));
  return { start: ends.at(-1) ?? start, segments: reversedSegments.reverse() };
}

/**
 * Fonts recognize holes by their direction: a contour inside an odd number of others has to run the other way round.
 */
export const orientContours = (contours: Contour[]): Contour[] =>
  contours.map((contour) => {
    const depth = contours.filter((outer) => outer !== contour && surrounds(outer, contour.start)).length;
    return isClockwise(contour) === (depth % 2 === 0) ? contour : reverse(contour);
  });
