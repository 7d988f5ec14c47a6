import { expect, it } from 'vitest';
import type { testBench } from '../App/testBench.web';
import { type App, expectNoFaults, openApp } from './app';

/** Moves a finger horizontally across the middle of a button, in ten steps. */
async function swipe({ page }: App, name: string, distance: number) {
  const { x, y, width, height } = (await page.getByRole('button', { name }).boundingBox())!;
  const start = { x: x + (width - distance) / 2, y: y + height / 2 };
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [start] });
  for (let step = 1; step <= 10; step++) {
    const finger = { x: start.x + (distance * step) / 10, y: start.y };
    await devTools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [finger] });
  }
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

it.each([
  { language: 'en', picture: 'Picture', close: 'Close', forward: -260 },
  { language: 'ar', picture: 'صورة', close: 'إغلاق', forward: 260 },
] as const)('a swipe shows the next picture, and a tap opens it in full screen: $language', async (look) => {
  const app = await openApp(look);
  const { page } = app;
  await app.gallery();

  const getPicture = (picture: number) => page.getByRole('button', { name: `${look.picture} ${picture}`, exact: true });
  await getPicture(1).scrollIntoViewIfNeeded();
  await swipe(app, `${look.picture} 1`, look.forward);
  await expect.poll(async () => (await getPicture(2).boundingBox())?.x).toBe(0);
  await getPicture(2).click();

  const viewer = page.getByRole('dialog');
  await expect.poll(async () => (await viewer.getByAltText(`${look.picture} 2`).boundingBox())?.x).toBe(0);
  await viewer.getByRole('button', { name: look.close }).click();
  await expect.poll(() => viewer.count()).toBe(0);
  expectNoFaults(app);
});

it('pictures that failed to load are reloaded when the network is back', async () => {
  const app = await openApp({
    prepare: async (backend) => void (await backend.fault({ match: 'GET /media', drop: true })),
  });
  const { page, backend } = app;
  const countPictures = (address: string) =>
    page.evaluate(
      (part) => [...document.images].filter(({ src, width }) => width && src.includes(part)).length,
      address,
    );
  await expect.poll(() => countPictures('noImage')).toBeGreaterThan(2);
  await backend.mend();
  // A picture may fail again while the network comes back, so repeat this until all have loaded.
  const reconnect = (bench: typeof testBench) => {
    bench.network.set(false);
    bench.network.set(true);
  };
  await expect
    .poll(async () => {
      await app.onBench(reconnect, null);
      return countPictures('noImage');
    })
    .toBe(0);
  await expect.poll(() => countPictures('/media/')).toBeGreaterThan(2);
});
