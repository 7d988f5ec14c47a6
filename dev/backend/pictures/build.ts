/**
 * Draws the pictures of the marketplace into `pictures/drawn`: `node --import tsx dev/backend/pictures/build.ts [name]`.
 * They are drawn ahead, because a browser takes seconds for a page of such drawings and a phone shows none of them.
 */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { findBrowser } from '../../../e2e/browser';
import { makeMarket } from '../market';
import { drawPicture } from './draw';
import { folder, size } from './files';
import { picturesOf } from './list';

async function toWebp(page: Page, drawing: string, width: number, height: number): Promise<Buffer> {
  const source = `data:image/svg+xml;base64,${Buffer.from(drawing).toString('base64')}`;
  const address = await page.evaluate(
    async ([address, wide, high]) => {
      const image = new Image();
      image.src = address;
      await image.decode();
      const canvas = document.createElement('canvas');
      canvas.width = wide;
      canvas.height = high;
      canvas.getContext('2d')?.drawImage(image, 0, 0);
      return canvas.toDataURL('image/webp', 0.76);
    },
    [source, width, height] as const,
  );
  return Buffer.from(address.slice(address.indexOf(',') + 1), 'base64');
}

async function build(only: string) {
  const names = picturesOf(makeMarket(new Date())).filter((name) => name.startsWith(only));
  if (!only) rmSync(folder, { recursive: true, force: true });
  const browser = await chromium.launch({ executablePath: findBrowser(), args: ['--no-sandbox'] });
  const page = await browser.newPage();
  let bytes = 0;
  for (const name of names) {
    const [subject = '', file = ''] = name.split('/');
    const { width } = size;
    const height = subject === 'banner' ? width / 4 : size.height;
    const picture = await toWebp(page, drawPicture(subject, file, width, height), width, height);
    const path = join(folder, `${name}.webp`);
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, picture);
    bytes += picture.length;
  }
  await browser.close();
  console.log(`${names.length} pictures, ${Math.round(bytes / 1024)} kB`);
}

build(process.argv[2] ?? '');
