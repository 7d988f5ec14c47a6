import { expect, it } from 'vitest';
import type { testBench } from '../App/testBench.web';
import { type App, expectNoFaults, openApp } from './app';

/** One finger across the middle of a picture, quick enough to fling it. */
async function swipe({ page }: App, name: string, distance: number) {
  const box = (await page.getByRole('button', { name }).boundingBox())!;
  const phone = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', moved?: number) => {
    const at = { x: box.x + (box.width - distance) / 2 + (moved ?? 0), y: box.y + box.height / 2 };
    return phone.send('Input.dispatchTouchEvent', { type, touchPoints: moved === undefined ? [] : [at] });
  };
  await touch('touchStart', 0);
  for (let step = 1; step <= 10; step++) await touch('touchMove', (distance * step) / 10);
  await touch('touchEnd');
}

it.each([
  { language: 'en', picture: 'Picture', close: 'Close', forward: -260 },
  { language: 'ar', picture: 'صورة', close: 'إغلاق', forward: 260 },
] as const)('a swipe turns one picture, a tap shows it on the whole screen: $language', async (look) => {
  const app = await openApp(look);
  const { page } = app;
  await app.gallery();

  const place = (picture: number) => page.getByRole('button', { name: `${look.picture} ${picture}`, exact: true });
  await place(1).scrollIntoViewIfNeeded();
  await swipe(app, `${look.picture} 1`, look.forward);
  await expect.poll(async () => (await place(2).boundingBox())?.x).toBe(0);
  await place(2).click();

  const viewer = page.getByRole('dialog');
  await expect.poll(async () => (await viewer.getByAltText(`${look.picture} 2`).boundingBox())?.x).toBe(0);
  await viewer.getByRole('button', { name: look.close }).click();
  await expect.poll(() => viewer.count()).toBe(0);
  expectNoFaults(app);
});

it('pictures that failed come as soon as the network is back', async () => {
  const app = await openApp({
    prepare: async (backend) => void (await backend.fault({ match: 'GET /media', drop: true })),
  });
  const { page, backend } = app;
  const shown = (address: string) =>
    page.evaluate(
      (part) => [...document.images].filter(({ src, width }) => width && src.includes(part)).length,
      address,
    );
  await expect.poll(() => shown('noImage')).toBeGreaterThan(2);
  await backend.mend();
  // A picture may still fail as the network comes back; it has to wait for the next time.
  const reconnect = (bench: typeof testBench) => {
    bench.network.set(false);
    bench.network.set(true);
  };
  await expect
    .poll(async () => {
      await app.onBench(reconnect, null);
      return shown('noImage');
    })
    .toBe(0);
  await expect.poll(() => shown('/media/')).toBeGreaterThan(2);
});
