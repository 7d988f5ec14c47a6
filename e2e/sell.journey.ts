import { expect, it } from 'vitest';
import { restartSignedIn } from './account';
import { expectNoFaults, languages, openApp } from './app';

const words = {
  en: {
    next: 'Next',
    title: 'Please enter a title.',
    draw: 'Draw',
    circle: 'Circle',
    picture: 'Picture',
    done: 'Done',
  },
  ar: { next: 'التالي', title: 'يرجى إدخال عنوان الإعلان.', draw: 'رسم', circle: 'دائرة', picture: 'صورة', done: 'تم' },
};
const car = { categoryId: 100556, categoryName: 'Vehicles', subcategoryId: [11234], subcategoryName: ['Cars'] };

it.each(languages)('a form shows an error at a missing required field: %o', async (look) => {
  const texts = words[look.language];
  const app = await openApp(look);
  await restartSignedIn(app);
  const flow = { screen: 'CreateAdScreen', params: car, ...car } as const;
  await app.onBench((bench, params) => bench.open('SellStack', params), flow);
  const next = app.page.getByRole('button', { name: texts.next, exact: true });
  await next.click();
  await app.sees(texts.title);
  await app.picture('sell-car');
  expectNoFaults(app);
});

it.each(languages)('a drawing on a picture keeps its position, and the picture its size: %o', async (look) => {
  const texts = words[look.language];
  const app = await openApp(look);
  const imageArray = [{ uri: '/media/site/headphone/1-1.webp', name: 'headphone' }];
  const flow = { screen: 'ImagePreviewScreen', params: { categoryId: 7213, imageArray } } as const;
  await app.home();
  await app.onBench((bench, params) => bench.open('SellStack', params), flow);
  await app.page.getByRole('button', { name: texts.draw, exact: true }).click();

  const board = app.page.getByRole('dialog').getByRole('img', { name: texts.picture, exact: true });
  await app.still();
  const { x, y, width, height } = (await board.boundingBox())!;
  await app.page.getByRole('radio', { name: texts.circle }).click();
  await app.page.mouse.move(x + width / 4, y + height / 4);
  await app.page.mouse.down();
  await app.page.mouse.move(x + (width * 3) / 4, y + (height * 3) / 4, { steps: 5 });
  await app.page.mouse.up();
  await app.picture('sell-drawing');
  await app.page.getByRole('dialog').getByRole('button').filter({ hasText: texts.done }).click();

  const drawn = app.page.locator('img[src^="blob:"]').first();
  await drawn.waitFor({ state: 'attached' });
  const { size, originalSize, leftEdgeOfCircle } = await drawn.evaluate(async (shown) => {
    const image = shown as HTMLImageElement;
    await image.decode();
    const { naturalWidth: width, naturalHeight: height } = image;
    const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!;
    context.drawImage(image, 0, 0);
    const original = Object.assign(new Image(), { src: '/media/site/headphone/1-1.webp' });
    await original.decode();
    const [red = 0, green = 0] = context.getImageData(width / 4, height / 2, 1, 1).data;
    return {
      size: [width, height],
      originalSize: [original.naturalWidth, original.naturalHeight],
      leftEdgeOfCircle: { red, green },
    };
  });
  expect(size).toEqual(originalSize);
  // The circle is red.
  expect(leftEdgeOfCircle.red).toBeGreaterThan(200);
  expect(leftEdgeOfCircle.green).toBeLessThan(60);
  expectNoFaults(app);
});
