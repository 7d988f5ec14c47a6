import { type ColourRange, getIconSvg, recolour } from './icons';

export interface IconPlacement {
  icon: string;
  x: number;
  /** The bottom edge of the object. */
  y: number;
  size: number;
  /** Y coordinate of the object's bottom edge within the icon, which is 32 high. */
  bottomY?: number;
  isMirrored?: boolean;
  paintableColours?: ColourRange;
  colour?: string;
  shadow?: boolean;
}

/** Defines the gradient that `drawShadow` uses. Every picture includes it once. */
export const shade =
  '<defs><radialGradient id="under"><stop offset=".3" stop-color="#2b2438" stop-opacity=".42"/><stop offset="1" stop-color="#2b2438" stop-opacity="0"/></radialGradient></defs>';

export const drawShadow = (x: number, y: number, objectWidth: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${objectWidth * 0.46}" ry="${objectWidth * 0.05}" fill="url(#under)"/>`;

export function drawIcon({
  icon,
  x,
  y,
  size,
  bottomY = 30,
  isMirrored,
  paintableColours,
  colour,
  shadow = true,
}: IconPlacement): string {
  const drawing = getIconSvg(icon);
  const colouredDrawing = paintableColours && colour ? recolour(drawing, paintableColours, colour) : drawing;
  const top = y - (size * bottomY) / 32;
  const object = `<svg x="${x - size / 2}" y="${top}" width="${size}" height="${size}" viewBox="0 0 32 32">${colouredDrawing}</svg>`;
  const mirroredObject = `<g transform="matrix(-1 0 0 1 ${2 * x} 0)">${object}</g>`;
  return (shadow ? drawShadow(x, y, size) : '') + (isMirrored ? mirroredObject : object);
}
