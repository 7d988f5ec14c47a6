import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { ownDrawings } from './drawings';

interface Icons {
  icons: Record<string, { body: string }>;
}

let all: Icons['icons'] | undefined;

const source = '@iconify-json/fluent-emoji';

function find() {
  try {
    return createRequire(import.meta.url).resolve(`${source}/icons.json`);
  } catch {
    throw new Error(`The icons are missing. Install them for now: npm install --no-save ${source}@1.2.7`);
  }
}

/** The package is one file of 100 MB: only who draws pictures installs it, and it is read once. */
function icons() {
  all ??= (JSON.parse(readFileSync(find(), 'utf8')) as Icons).icons;
  return all;
}

/** The inside of an SVG of 32 by 32. */
export function drawingOf(name: string): string {
  return ownDrawings[name] ?? icons()[name]?.body ?? '';
}

type Colour = [hue: number, saturation: number, lightness: number];

function toHsl(hex: string): Colour {
  const full = hex.length === 4 ? [...hex.slice(1)].map((digit) => digit + digit).join('') : hex.slice(1);
  const [r = 0, g = 0, b = 0] = [0, 2, 4].map((at) => Number.parseInt(full.slice(at, at + 2), 16) / 255);
  const high = Math.max(r, g, b);
  const low = Math.min(r, g, b);
  const spread = high - low;
  const lightness = (high + low) / 2;
  if (spread === 0) return [0, 0, lightness];
  const hue = high === r ? ((g - b) / spread + 6) % 6 : high === g ? (b - r) / spread + 2 : (r - g) / spread + 4;
  return [hue * 60, spread / (1 - Math.abs(2 * lightness - 1)), lightness];
}

/** How a paint changes the coloured parts of a drawing. */
const paints: Record<string, (lightness: number, saturation: number) => Colour> = {
  white: (light) => [220, 0.12, 0.74 + light * 0.26],
  black: (light) => [225, 0.1, light * 0.34],
  silver: (light) => [215, 0.1, 0.46 + light * 0.4],
  grey: (light) => [220, 0.08, 0.12 + light * 0.55],
  beige: (light) => [38, 0.38, 0.4 + light * 0.5],
  blue: (light, saturation) => [216, saturation * 0.8, light * 0.95],
  red: (light, saturation) => [355, saturation * 0.9, light * 0.95],
  green: (light, saturation) => [150, saturation * 0.55, light * 0.78],
  orange: (light, saturation) => [22, saturation * 0.95, light * 1.02],
  purple: (light, saturation) => [262, saturation * 0.6, light],
  pink: (light, saturation) => [335, saturation * 0.7, 0.2 + light * 0.8],
};

/** The colour of a drawing that a paint may change: a hue, and how far around it. */
export type Own = readonly [hue: number, reach: number];

/** Paints what has the drawing's own colour anew and leaves glass, tyres and lights alone. */
export function painted(body: string, [hue, reach]: Own, paint: string): string {
  const change = paints[paint];
  if (!change) return body;
  return body.replace(/#(?:[0-9a-f]{6}|[0-9a-f]{3})\b/gi, (hex) => {
    const [found, saturation, lightness] = toHsl(hex);
    const away = Math.abs(((found - hue + 540) % 360) - 180);
    if (away > reach || saturation < 0.3) return hex;
    const [h, s, l] = change(lightness, saturation);
    return `hsl(${Math.round(h)} ${Math.round(Math.min(1, s) * 100)}% ${Math.round(Math.min(1, l) * 100)}%)`;
  });
}
