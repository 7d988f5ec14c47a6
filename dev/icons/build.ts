/** Draws the app's icon font from the SVG files beside this one. The same files give the same bytes. */
import { join } from 'node:path';
import { buildFont } from './font';

const root = join(import.meta.dirname, '../..');

async function build() {
  const count = await buildFont(
    join(import.meta.dirname, 'glyphs'),
    join(root, 'assets/fonts/custom_icons.ttf'),
    join(root, 'App/components/icons/CustomIconSelection.json'),
  );
  console.log(`${count} glyphs`);
}

build();
