import { drawingOf, type Own, painted } from './icons';

export interface Placed {
  icon: string;
  x: number;
  /** Its lowest point. */
  y: number;
  size: number;
  /** Where the drawing's lowest point is, of 32. */
  foot?: number;
  flip?: boolean;
  own?: Own;
  paint?: string;
  shadow?: boolean;
}

/** What every picture's shadows are filled with. */
export const shade =
  '<defs><radialGradient id="under"><stop offset=".3" stop-color="#2b2438" stop-opacity=".42"/><stop offset="1" stop-color="#2b2438" stop-opacity="0"/></radialGradient></defs>';

export const shadowAt = (x: number, y: number, wide: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${wide * 0.46}" ry="${wide * 0.05}" fill="url(#under)"/>`;

export function place({ icon, x, y, size, foot = 30, flip, own, paint, shadow = true }: Placed): string {
  const body = !own || !paint ? drawingOf(icon) : painted(drawingOf(icon), own, paint);
  const top = y - (size * foot) / 32;
  const object = `<svg x="${x - size / 2}" y="${top}" width="${size}" height="${size}" viewBox="0 0 32 32">${body}</svg>`;
  const under = shadow ? shadowAt(x, y, size) : '';
  return under + (flip ? `<g transform="matrix(-1 0 0 1 ${2 * x} 0)">${object}</g>` : object);
}
