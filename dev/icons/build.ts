/**
 * Builds the app's icon font and pictures from the SVG files in this folder. The output only changes when they do.
 * To add an icon, add a file to `glyphs/`: 32 by 32, lines 2.5 wide, black on a transparent background. White parts are
 * cut out.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildVectorDrawings } from './drawings';
import { buildFont } from './font';
import { createLoadingGif } from './loadingGif';
import { buildPngFiles } from './pictures';

const root = join(import.meta.dirname, '../..');
const iconsFolder = join(root, 'App/components/icons');

async function build() {
  const glyphCount = await buildFont(
    join(root, 'assets/fonts/custom_icons.ttf'),
    join(iconsFolder, 'CustomIconSelection.json'),
  );
  buildVectorDrawings(join(iconsFolder, 'drawings.json'));
  const pictureCount = await buildPngFiles(root);
  writeFileSync(join(root, 'App/Images/transparentGif.gif'), createLoadingGif());
  console.log(`${glyphCount} glyphs, ${pictureCount} pictures`);
}

build();
