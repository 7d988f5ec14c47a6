/*
 * Compares the icon names that the app's source and constants use with the glyph lists of their
 * fonts, and the committed icon font with a fresh build. The first test finds names by text
 * patterns instead of parsing the code, and looks each one up by its icon type. The second builds
 * into a temporary folder, so the committed files stay as they are.
 */
import { mkdtempSync, readdirSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import CustomIconSelection from '@/components/icons/CustomIconSelection.json';
import { CATEGORY_PIC } from '@/config/CategoryConstants';
import { BOTTOM_TAB } from '@/config/RouteConstants';
import { buildFont } from './font';

const root = join(import.meta.dirname, '../..');
const glyphMapsFolder = join(root, 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps');
/**
 * Types whose glyph map has another file name. A type that isn't listed here is the file name
 * itself.
 */
const glyphMapNames: Record<string, string> = { FeatherIcons: 'Feather', FontAwesome5: 'FontAwesome5Free' };

const customGlyphs = CustomIconSelection.icons.map((icon) => icon.properties.name);
function getGlyphs(type: string): string[] {
  if (type.toLowerCase() === 'custom') return customGlyphs;
  return Object.keys(JSON.parse(readFileSync(join(glyphMapsFolder, `${glyphMapNames[type] ?? type}.json`), 'utf8')));
}

/** Finds icons in `<VectorIcon name="x" iconType={ICON_TYPES.Y} />` and `{ iconName: 'x', iconType: ICON_TYPES.Y }`. */
function findUsedIcons(source: string) {
  const usages = source.match(/<VectorIcon\b[^>]*>|\{[^{}]*\biconName[:=][^{}]*\}/g) ?? [];
  return usages.flatMap((usage) => {
    const type = usage.match(/ICON_TYPES\.(\w+)/)?.[1] ?? 'custom';
    const value = usage.match(/\b(?:name|iconName)(?:=|: )("[^"]*"|'[^']*'|\{[^}]*\})/)?.[1] ?? '';
    // A condition gives several names: `{open ? 'up' : 'down'}` yields both `up` and `down`, while
    // a lone variable yields none.
    return [...value.matchAll(/["']([\w-]+)["']/g)].map(([, name = '']) => ({ type, name }));
  });
}

test('every icon that the app uses exists in its font', () => {
  const iconsInSource = ['App', 'Modules'].flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
      .filter((file) => /\.tsx?$/.test(file) && !file.includes('.test.'))
      .flatMap((file) => findUsedIcons(readFileSync(join(root, folder, file), 'utf8'))),
  );
  // One tab icon stands for two glyphs: `home` would need `home-active` and `home-Inactive`.
  const usedIcons = [
    ...iconsInSource,
    ...Object.values(CATEGORY_PIC).map(({ icon }) => ({ type: 'custom', name: icon })),
    ...Object.values(BOTTOM_TAB)
      .filter(({ icon }) => icon !== 'sell')
      .flatMap(({ icon }) => [`${icon}-active`, `${icon}-Inactive`])
      .map((name) => ({ type: 'custom', name })),
  ];
  // If the patterns stopped matching, the check below would still pass on the constants alone.
  expect(iconsInSource.length).toBeGreaterThan(0);
  expect(usedIcons.filter(({ type, name }) => !getGlyphs(type).includes(name))).toEqual([]);
});

test('the committed icon font matches its SVG files', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'icons-'));
  await buildFont(join(folder, 'font.ttf'), join(folder, 'names.json'));
  const committedFont = readFileSync(join(root, 'assets/fonts/custom_icons.ttf'));
  // Equal bytes can be expected because `buildFont` sorts the names and writes a fixed date.
  expect(readFileSync(join(folder, 'font.ttf')).equals(committedFont)).toBe(true);
  expect(JSON.parse(readFileSync(join(folder, 'names.json'), 'utf8'))).toEqual(CustomIconSelection);
});
