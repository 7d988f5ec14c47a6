/** Renders the app's PNG files from `pictures/*.svg`, in a browser. */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { chromium } from 'playwright-core';
import { findBrowser } from '../../e2e/browser';

const ORANGE = '#FF7F38';
const NAVY = '#00426D';
const GREY = '#949393';

/**
 * `source` is the name of an SVG file in `pictures/`, and the sizes are in pixels. Without a
 * `height` the picture is square.
 */
type Picture = {
  source: 'drop-down-arrow' | 'logo' | 'mark' | 'no-image' | 'person';
  width: number;
  height?: number;
  /** Used for `currentColor` in the drawing. */
  color: string;
  background?: string;
  /** The drawing's width as a fraction of the picture's; the default is 1. */
  fill?: number;
};

/**
 * Factors for Android's screen densities. The 24 wide status icon becomes 24, 36, 48, 72 and 96
 * pixels wide.
 */
const DENSITIES = { mdpi: 1, hdpi: 1.5, xhdpi: 2, xxhdpi: 3, xxxhdpi: 4 };

/**
 * The keys are paths from the root of the project, where `buildPngFiles` writes the results.
 */
const PICTURES: Record<string, Picture> = {
  'App/Images/noImage.png': { source: 'no-image', width: 480, color: GREY },
  'App/Images/profilePicPlaceHolder.png': { source: 'person', width: 300, color: '#8FA3B0' },
  'App/Images/dropDownArrow.png': { source: 'drop-down-arrow', width: 60, color: 'black' },
  'assets/icon.png': { source: 'mark', width: 1024, color: 'white', background: ORANGE, fill: 0.72 },
  'assets/icon-dark.png': { source: 'mark', width: 1024, color: ORANGE, background: 'black', fill: 0.72 },
  'assets/icon-tinted.png': { source: 'mark', width: 1024, color: 'white', background: 'black', fill: 0.72 },
  // Android crops the icon to a shape: only the middle 61 % is always visible.
  'assets/icon-foreground.png': { source: 'mark', width: 1024, color: 'white', fill: 0.5 },
  'assets/favicon.png': { source: 'mark', width: 96, color: ORANGE },
  // The width of Android's splash screen logo on phones with the highest resolution.
  'assets/splash-light.png': { source: 'logo', width: 1152, height: 399, color: NAVY },
  'assets/splash-dark.png': { source: 'logo', width: 1152, height: 399, color: 'white' },
  ...Object.fromEntries(
    Object.entries(DENSITIES).map(([density, scale]): [string, Picture] => [
      `assets/android/drawable-${density}/ic_stat_name.png`,
      { source: 'mark', width: 24 * scale, color: 'white' },
    ]),
  ),
};

/**
 * Draws the pictures one after another in the same page, and returns how many there are.
 */
export async function buildPngFiles(root: string) {
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage();
  for (const [file, picture] of Object.entries(PICTURES)) {
    const { source, width, height = width, color, background = 'transparent', fill = 1 } = picture;
    const drawing = readFileSync(join(import.meta.dirname, 'pictures', `${source}.svg`), 'utf8');
    // The screenshot covers just the viewport, so this sets the size of the PNG file.
    await page.setViewportSize({ width, height });
    // The drawing is placed in the page itself, so that its `currentColor` takes the colour of the
    // body. A `fill` of 0.72 makes it 72% wide, about 737 of 1024 pixels, and the grid centres it.
    await page.setContent(
      `<style>body { margin: 0; height: 100vh; display: grid; place-items: center; color: ${color}; background: ${background} }
      svg { width: ${fill * 100}% }</style>${drawing}`,
    );
    const path = join(root, file);
    mkdirSync(dirname(path), { recursive: true });
    // Browsers put white behind a page. Leaving that out keeps transparent pictures transparent,
    // while a `background` of the body is still painted.
    writeFileSync(path, await page.screenshot({ omitBackground: true }));
  }
  // A browser left open would keep the build from ending.
  await browser.close();
  return Object.keys(PICTURES).length;
}
