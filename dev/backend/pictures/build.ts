/**
 * Draws the pictures of the demo ads into `pictures/drawn`: `node --import tsx dev/backend/pictures/build.ts [name]`.
 * They are stored as files because browsers render the SVGs slowly and phones can't show them.
 */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { findBrowser } from '../../../e2e/browser';
import { makeMarket } from '../market';
import { drawPicture } from './draw';
import { getPictureSize, PICTURE_FOLDER } from './files';
import { listPictureNames } from './listPictureNames';

async function toWebp(page: Page, svg: string, width: number, height: number): Promise<Buffer> {
  const svgUrl = `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`;
  const webpUrl = await page.evaluate(
    async ([address, canvasWidth, canvasHeight]) => {
      const image = new Image();
      image.src = address;
      await image.decode();
      const canvas = document.createElement('canvas');
      canvas.width = canvasWidth;
      canvas.height = canvasHeight;
      canvas.getContext('2d')?.drawImage(image, 0, 0);
      return canvas.toDataURL('image/webp', 0.76);
    },
    [svgUrl, width, height] as const,
  );
  return Buffer.from(webpUrl.slice(webpUrl.indexOf(',') + 1), 'base64');
}

async function build(namePrefix: string) {
  const names = listPictureNames(makeMarket(new Date())).filter((name) => name.startsWith(namePrefix));
  // Removes pictures that the demo data doesn't use any more.
  if (!namePrefix) rmSync(PICTURE_FOLDER, { recursive: true, force: true });
  const browser = await chromium.launch({ executablePath: findBrowser(), args: ['--no-sandbox'] });
  const page = await browser.newPage();
  let bytes = 0;
  for (const name of names) {
    const [subject = '', file = ''] = name.split('/');
    const [width, height] = getPictureSize(name);
    const picture = await toWebp(page, drawPicture(subject, file, width, height), width, height);
    const path = join(PICTURE_FOLDER, `${name}.webp`);
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, picture);
    bytes += picture.length;
  }
  await browser.close();
  console.log(`${names.length} pictures, ${Math.round(bytes / 1024)} kB`);
}

build(process.argv[2] ?? '');
