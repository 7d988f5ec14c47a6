import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { customIcons } from './customIcons';

interface Icons {
  icons: Record<string, { body: string }>;
}

let cachedIcons: Icons['icons'] | undefined;

const ICON_PACKAGE = '@iconify-json/fluent-emoji';

function findIconFile() {
  try {
    return createRequire(import.meta.url).resolve(`${ICON_PACKAGE}/icons.json`);
  } catch {
    throw new Error(`The icons are missing. Install them for now: npm install --no-save ${ICON_PACKAGE}@1.2.7`);
  }
}

/** The icon file has 100 MB, so it is read only once. The package isn't a dependency: only `build.ts` needs it. */
function loadIcons() {
  cachedIcons ??= (JSON.parse(readFileSync(findIconFile(), 'utf8')) as Icons).icons;
  return cachedIcons;
}

/** The content of an SVG of 32 × 32, without the `svg` element. */
export function getIconSvg(name: string): string {
  return customIcons[name] ?? loadIcons()[name]?.body ?? '';
}

type Hsl = [hue: number, saturation: number, lightness: number];

function toHsl(hex: string): Hsl {
  const digits = hex.length === 4 ? [...hex.slice(1)].map((digit) => digit + digit).join('') : hex.slice(1);
  const [r = 0, g = 0, b = 0] = [0, 2, 4].map((start) => Number.parseInt(digits.slice(start, start + 2), 16) / 255);
  const max = Math.max(r, g, b);
  const min = Math.min(r, g, b);
  const range = max - min;
  const lightness = (max + min) / 2;
  if (range === 0) return [0, 0, lightness];
  const saturation = range / (1 - Math.abs(2 * lightness - 1));
  if (max === r) return [60 * (((g - b) / range + 6) % 6), saturation, lightness];
  if (max === g) return [60 * ((b - r) / range + 2), saturation, lightness];
  return [60 * ((r - g) / range + 4), saturation, lightness];
}

/** How each paint changes a colour of the drawing: it sets the hue and keeps the shading. */
const PAINTS: Record<string, (lightness: number, saturation: number) => Hsl> = {
  white: (lightness) => [220, 0.12, 0.74 + lightness * 0.26],
  black: (lightness) => [225, 0.1, lightness * 0.34],
  silver: (lightness) => [215, 0.1, 0.46 + lightness * 0.4],
  grey: (lightness) => [220, 0.08, 0.12 + lightness * 0.55],
  beige: (lightness) => [38, 0.38, 0.4 + lightness * 0.5],
  blue: (lightness, saturation) => [216, saturation * 0.8, lightness * 0.95],
  red: (lightness, saturation) => [355, saturation * 0.9, lightness * 0.95],
  green: (lightness, saturation) => [150, saturation * 0.55, lightness * 0.78],
  orange: (lightness, saturation) => [22, saturation * 0.95, lightness * 1.02],
  purple: (lightness, saturation) => [262, saturation * 0.6, lightness],
  pink: (lightness, saturation) => [335, saturation * 0.7, 0.2 + lightness * 0.8],
};

/**
 * The colours of a drawing that can be changed: all within `reach` degrees of `hue`. "flat" removes the light along its
 * edges, which would keep the old colour.
 */
export type ColourRange = readonly [hue: number, reach: number, style?: 'flat'];

/** Recolours the paintable parts of a drawing. Windows, tyres and lights keep their colours. */
export function recolour(body: string, [hue, reach, style]: ColourRange, paint: string): string {
  const applyPaint = PAINTS[paint];
  if (!applyPaint) return body;
  const drawing = style === 'flat' ? body.replaceAll(/ filter="[^"]*"/g, '') : body;
  return drawing.replace(/#(?:[0-9a-f]{6}|[0-9a-f]{3})\b/gi, (hex) => {
    const [colourHue, saturation, lightness] = toHsl(hex);
    // Hues are degrees of a circle, so 350 and 10 are only 20 apart.
    const hueDistance = Math.abs(((colourHue - hue + 540) % 360) - 180);
    const isGrey = saturation < 0.3;
    if (hueDistance > reach || isGrey) return hex;
    const [h, s, l] = applyPaint(lightness, saturation);
    return `hsl(${Math.round(h)} ${Math.round(Math.min(1, s) * 100)}% ${Math.round(Math.min(1, l) * 100)}%)`;
  });
}
