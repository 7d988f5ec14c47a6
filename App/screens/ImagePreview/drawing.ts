import { CATEGORIES_IDS } from '@/config/CategoryConstants';

// What a seller draws on a picture, in the picture's own pixels.

export type Point = readonly [x: number, y: number];
export type Size = { width: number; height: number };

export type Mark = { color: string } & (
  | { kind: 'line'; points: readonly Point[] }
  | { kind: 'oval'; from: Point; to: Point }
  | { kind: 'text'; at: Point; text: string }
);
export type Tool = Mark['kind'] | 'eraser';

/** How thick a line is, on a picture of this size. */
export const lineWidth = ({ width, height }: Size) => Math.max(width, height) / 120;
export const textHeight = (size: Size) => lineWidth(size) * 7;

export function toolsFor(categoryId: number): readonly Tool[] {
  if (categoryId === CATEGORIES_IDS.Classifieds) return ['line', 'oval', 'text', 'eraser'];
  return categoryId === CATEGORIES_IDS.Vehicles ? ['line', 'oval', 'eraser'] : ['line'];
}

const near = ([x, y]: Point, [left, top]: Point, [right, bottom]: Point, reach: number) =>
  x > Math.min(left, right) - reach &&
  x < Math.max(left, right) + reach &&
  y > Math.min(top, bottom) - reach &&
  y < Math.max(top, bottom) + reach;

/** Whether the eraser meets a mark there. */
export function isAt(mark: Mark, point: Point, size: Size): boolean {
  const reach = lineWidth(size) * 2;
  if (mark.kind === 'line') return mark.points.some((one) => near(point, one, one, reach));
  if (mark.kind === 'oval') return near(point, mark.from, mark.to, reach);
  const height = textHeight(size);
  const [x, y] = mark.at;
  return near(point, mark.at, [x + (mark.text.length * height) / 2, y - height], reach);
}
