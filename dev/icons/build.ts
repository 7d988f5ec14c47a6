/**
 * Makes the app's icon font and pictures from the SVG files beside this one. The same files give the same bytes.
 * A new icon is a new file in `glyphs/`: 32 by 32, lines 2.5 wide, black on clear, and white where black is cut out.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildDrawings } from './drawings';
import { buildFont } from './font';
import { loader } from './loader';
import { buildPictures } from './pictures';

const root = join(import.meta.dirname, '../..');
const icons = join(root, 'App/components/icons');

async function build() {
  const glyphs = await buildFont(join(root, 'assets/fonts/custom_icons.ttf'), join(icons, 'CustomIconSelection.json'));
  buildDrawings(join(icons, 'drawings.json'));
  const pictures = await buildPictures(root);
  writeFileSync(join(root, 'App/Images/transparentGif.gif'), loader());
  console.log(`${glyphs} glyphs, ${pictures} pictures`);
}

build();
