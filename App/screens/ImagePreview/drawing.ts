import { CATEGORIES_IDS } from '@/config/CategoryConstants';

// All coordinates and lengths are in pixels of the picture, not of the screen.

export type PicturePoint = readonly [x: number, y: number];
export type PictureSize = { width: number; height: number };

export type DrawnMark = { color: string } & (
  | { kind: 'line'; points: readonly PicturePoint[] }
  | { kind: 'oval'; from: PicturePoint; to: PicturePoint }
  | { kind: 'text'; position: PicturePoint; text: string }
);
export type DrawingTool = DrawnMark['kind'] | 'eraser';

export const getLineWidth = ({ width, height }: PictureSize) => Math.max(width, height) / 120;
export const getFontSize = (size: PictureSize) => getLineWidth(size) * 7;

export function getDrawingTools(categoryId: number): readonly DrawingTool[] {
  if (categoryId === CATEGORIES_IDS.Classifieds) return ['line', 'oval', 'text', 'eraser'];
  return categoryId === CATEGORIES_IDS.Vehicles ? ['line', 'oval', 'eraser'] : ['line'];
}

const isInBox = ([x, y]: PicturePoint, [left, top]: PicturePoint, [right, bottom]: PicturePoint, margin: number) =>
  x > Math.min(left, right) - margin &&
  x < Math.max(left, right) + margin &&
  y > Math.min(top, bottom) - margin &&
  y < Math.max(top, bottom) + margin;

export function isMarkAt(mark: DrawnMark, point: PicturePoint, size: PictureSize): boolean {
  const margin = getLineWidth(size) * 2;
  if (mark.kind === 'line') return mark.points.some((linePoint) => isInBox(point, linePoint, linePoint, margin));
  if (mark.kind === 'oval') return isInBox(point, mark.from, mark.to, margin);
  // The position of a text is the left end of its baseline. A character is about half as wide as it is high.
  const textHeight = getFontSize(size);
  const textWidth = (mark.text.length * textHeight) / 2;
  const [x, y] = mark.position;
  return isInBox(point, mark.position, [x + textWidth, y - textHeight], margin);
}
