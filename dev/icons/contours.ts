/** The outline of a glyph. Each segment is a line, or a curve with one or two control points. */
type Point = readonly [x: number, y: number];
type Segment = { controls: Point[]; end: Point };
export type Contour = { start: Point; segments: Segment[] };

/** Skia's numbers for the commands of a path. */
const VERB = { move: 0, conic: 3, close: 5 };

/** Reads the commands of a Skia path: a number for the kind, then coordinates, then the weight of a conic curve. */
export function parseContours(commands: number[][]): Contour[] {
  const contours: Contour[] = [];
  let currentPoint: Point = [0, 0];
  for (const [verb, ...numbers] of commands) {
    if (verb === VERB.close) continue;
    const points: Point[] = [];
    for (let i = 0; i + 1 < numbers.length; i += 2) points.push([numbers[i] ?? 0, numbers[i + 1] ?? 0]);
    const end = points.at(-1) ?? currentPoint;
    const segments = contours.at(-1)?.segments;
    if (verb === VERB.move) {
      contours.push({ start: end, segments: [] });
    } else if (verb === VERB.conic) {
      const [control = currentPoint] = points;
      const weight = numbers.at(-1) ?? 1;
      segments?.push(...conicToQuadratics(currentPoint, control, end, weight));
    } else {
      segments?.push({ controls: points.slice(0, -1), end });
    }
    currentPoint = end;
  }
  return contours;
}

/**
 * Converts an arc of at most 90 degrees into two quadratic curves. They differ from it by less than a unit of the font.
 */
function conicToQuadratics(start: Point, control: Point, end: Point, weight: number): Segment[] {
  const moveToControl = ([x, y]: Point): Point => [
    (x + weight * control[0]) / (1 + weight),
    (y + weight * control[1]) / (1 + weight),
  ];
  const firstControl = moveToControl(start);
  const secondControl = moveToControl(end);
  const middle: Point = [(firstControl[0] + secondControl[0]) / 2, (firstControl[1] + secondControl[1]) / 2];
  return [
    { controls: [firstControl], end: middle },
    { controls: [secondControl], end },
  ];
}

/** Returns the `d` attribute of an SVG path. `mapPoint` converts the coordinates. */
export function toPathData(contours: Contour[], mapPoint: (point: Point) => Point): string {
  const formatPoint = (point: Point) => mapPoint(point).map(Math.round).join(' ');
  const formatSegment = ({ controls, end }: Segment) => {
    // The commands for a line, and for curves with one or two control points.
    const command = ['L', 'Q', 'C'][controls.length];
    return command + [...controls, end].map(formatPoint).join(' ');
  };
  return contours
    .map(({ start, segments }) => `M${formatPoint(start)}${segments.map(formatSegment).join('')}Z`)
    .join('');
}

/** The sides of the polygon through all points of the contour, as pairs of corners. Curves count as straight lines. */
function getSides({ start, segments }: Contour) {
  const corners = [start, ...segments.flatMap(({ controls, end }) => [...controls, end])];
  return corners.map((corner, i) => [corner, corners[i + 1] ?? start] as const);
}

/** The area of a polygon is positive if its corners are in clockwise order. */
function isClockwise(contour: Contour): boolean {
  let doubleArea = 0;
  for (const [[ax, ay], [bx, by]] of getSides(contour)) doubleArea += ax * by - bx * ay;
  return doubleArea > 0;
}

/** A point is inside if a line from it to the right crosses an odd number of sides. */
function surrounds(outer: Contour, [x, y]: Point): boolean {
  const crossedSides = getSides(outer).filter(([[ax, ay], [bx, by]]) => {
    const isAtSameHeight = ay > y !== by > y;
    const crossingX = ax + ((y - ay) * (bx - ax)) / (by - ay);
    return isAtSameHeight && x < crossingX;
  });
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
    const surroundingContours = contours.filter((outer) => outer !== contour && surrounds(outer, contour.start));
    const isHole = surroundingContours.length % 2 === 1;
    const isReversed = isClockwise(contour) === isHole;
    return isReversed ? reverse(contour) : contour;
  });
