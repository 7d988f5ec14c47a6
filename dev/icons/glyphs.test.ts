import { mkdtempSync, readdirSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import CustomIconSelection from '@/components/icons/CustomIconSelection.json';
import { CATEGORY_PIC } from '@/config/CategoryConstants';
import { BOTTOM_TAB } from '@/config/RouteConstants';
import { buildFont } from './font';

const root = join(import.meta.dirname, '../..');
const published = join(root, 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps');
const files: Record<string, string> = { FeatherIcons: 'Feather', FontAwesome5: 'FontAwesome5Free' };

const own = CustomIconSelection.icons.map((icon) => icon.properties.name);
function glyphsOf(type: string): string[] {
  if (type.toLowerCase() === 'custom') return own;
  return Object.keys(JSON.parse(readFileSync(join(published, `${files[type] ?? type}.json`), 'utf8')));
}

/** What the source names: `<VectorIcon name="x" iconType={ICON_TYPES.Y} />` and `{ iconName: 'x', iconType: ICON_TYPES.Y }`. */
function namedIn(source: string) {
  const places = source.match(/<VectorIcon\b[^>]*>|\{[^{}]*\biconName[:=][^{}]*\}/g) ?? [];
  return places.flatMap((place) => {
    const type = place.match(/ICON_TYPES\.(\w+)/)?.[1] ?? 'custom';
    const value = place.match(/\b(?:name|iconName)(?:=|: )("[^"]*"|'[^']*'|\{[^}]*\})/)?.[1] ?? '';
    return [...value.matchAll(/["']([\w-]+)["']/g)].map(([, name = '']) => ({ type, name }));
  });
}

test('every glyph that the app names is in its font', () => {
  const sources = ['App', 'Modules'].flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })
      .filter((file) => /\.tsx?$/.test(file) && !file.includes('.test.'))
      .flatMap((file) => namedIn(readFileSync(join(root, folder, file), 'utf8'))),
  );
  const named = [
    ...sources,
    ...Object.values(CATEGORY_PIC).map(({ icon }) => ({ type: 'custom', name: icon })),
    ...Object.values(BOTTOM_TAB)
      .filter(({ icon }) => icon !== 'sell')
      .flatMap(({ icon }) => [`${icon}-active`, `${icon}-Inactive`])
      .map((name) => ({ type: 'custom', name })),
  ];
  expect(sources.length).toBeGreaterThan(0);
  expect(named.filter(({ type, name }) => !glyphsOf(type).includes(name))).toEqual([]);
});

test('the font is the one that its drawings give', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'icons-'));
  await buildFont(join(folder, 'font.ttf'), join(folder, 'names.json'));
  const committed = readFileSync(join(root, 'assets/fonts/custom_icons.ttf'));
  expect(readFileSync(join(folder, 'font.ttf')).equals(committed)).toBe(true);
  expect(JSON.parse(readFileSync(join(folder, 'names.json'), 'utf8'))).toEqual(CustomIconSelection);
});
