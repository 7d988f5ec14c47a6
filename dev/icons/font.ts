/** Builds the app's icon font from `glyphs/*.svg`, and a JSON file with the names and code points of its glyphs. */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import svg2ttf from 'svg2ttf';
import { toPathData } from './contours';
import { createOutlineConverter } from './outline';

const FAMILY = 'ZelIcomoon';
const FIRST_CODE = 0xe900;
const EM = 1024;
const BASELINE = 64;

const glyphsFolder = join(import.meta.dirname, 'glyphs');

export async function buildFont(fontFile: string, selectionFile: string) {
  const toOutline = await createOutlineConverter(EM);
  const files = readdirSync(glyphsFolder).filter((file) => file.endsWith('.svg'));
  const names = files.map((file) => file.slice(0, -'.svg'.length)).sort();
  const glyphs = names.map((name, i) => {
    const outline = toOutline(readFileSync(join(glyphsFolder, `${name}.svg`), 'utf8'));
    // Fonts measure upwards from the baseline, SVG files downwards from the top.
    const d = toPathData(outline, ([x, y]) => [x, EM - BASELINE - y]);
    return `<glyph glyph-name="${name}" unicode="&#x${(FIRST_CODE + i).toString(16)};" d="${d}"/>`;
  });
  const svgFont = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="${FAMILY}" horiz-adv-x="${EM}">
<font-face font-family="${FAMILY}" units-per-em="${EM}" ascent="${EM - BASELINE}" descent="-${BASELINE}"/>
<missing-glyph horiz-adv-x="${EM}"/>
${glyphs.join('\n')}
</font></defs></svg>`;
  writeFileSync(fontFile, svg2ttf(svgFont, { ts: 0, url: '', description: 'The icons of Zellora' }).buffer);
  writeFileSync(selectionFile, `${JSON.stringify(toIcoMoonSelection(names), null, 2)}\n`);
  return names.length;
}

/** The list of glyphs in the format of IcoMoon, a web site that makes icon fonts. */
const toIcoMoonSelection = (names: string[]) => ({
  IcoMoonType: 'selection',
  icons: names.map((name, i) => ({
    properties: { order: i + 1, id: i, name, prevSize: 32, code: FIRST_CODE + i },
    setIdx: 0,
    setId: 1,
    iconIdx: i,
  })),
  height: EM,
  metadata: { name: FAMILY },
  preferences: {
    fontPref: {
      prefix: 'icon-',
      metadata: { fontFamily: FAMILY, majorVersion: 1, minorVersion: 0 },
      metrics: { emSize: EM, baseline: (100 * BASELINE) / EM, whitespace: 50 },
      embed: false,
      resetPoint: FIRST_CODE,
    },
  },
});
