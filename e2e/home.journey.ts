import { expect, it } from 'vitest';
import { type App, expectNoFaults, looks, openApp } from './app';

const featuredAds = 'GET /shared/featured-ads';
const words = {
  en: { vehicles: 'Vehicles', recent: 'Recently Viewed', back: 'Back' },
  ar: { vehicles: 'مركبات', recent: 'شوهدت مؤخرًا', back: 'رجوع' },
};

interface Sent {
  items: Record<string, { id: number; title: string; price: number }[]>;
}
/** What the home's rows were sent. */
const sentRows = async (app: App): Promise<Sent> => (await fetch(`${app.backend.origin}/shared/featured-ads`)).json();

const heading = (app: App, name: string) => app.page.getByRole('heading', { name }).filter({ visible: true });
const card = (app: App, title: string) => app.page.getByRole('button', { name: title }).filter({ visible: true });
/** Whatever came in, or was scrolled, has found its place. */
const isStill = (app: App) => app.page.waitForTimeout(1000);
const refresh = (app: App) => app.page.getByRole('button', { name: 'Refresh' }).click();

it.each(looks)('the home shows the ads that were sent, and those opened last: %o', async (look) => {
  const w = words[look.language];
  const app = await openApp(look);
  await heading(app, w.vehicles).waitFor();
  const [first, second] = (await sentRows(app)).items.featured ?? [];
  if (!first || !second) throw new Error('The back end features no ads.');
  await expect.poll(() => card(app, first.title).first().innerText()).toContain(first.price.toLocaleString('en'));
  await app.picture('home');

  for (const { id, title } of [first, second]) {
    await card(app, title).first().click();
    await app.shows('DetailedScreen', { id: String(id) });
    await app.page.getByRole('button', { name: w.back }).filter({ visible: true }).click();
  }
  await heading(app, w.recent).waitFor();
  await isStill(app);
  const place = async (title: string) => (await card(app, title).nth(1).boundingBox())?.x ?? 0;
  const [latest, earlier] = [await place(second.title), await place(first.title)];
  expect(latest < earlier).toBe(look.language === 'en');
  await app.picture('home-recent');

  await app.page.mouse.move(200, 500);
  for (const [place, distance] of [
    ['middle', 1600],
    ['end', 9000],
  ] as const) {
    await app.page.mouse.wheel(0, distance);
    await isStill(app);
    await app.picture(`home-${place}`);
  }
  expectNoFaults(app);
});

it.each(looks.filter(({ theme }) => theme === 'light'))('a row takes its second page at its end: %o', async (look) => {
  const w = words[look.language];
  const app = await openApp(look);
  await heading(app, w.vehicles).waitFor();
  await isStill(app);
  const cars = (await sentRows(app)).items[100556] ?? [];
  const pages = async () => (await app.backend.asked('/featured-ads')).filter(({ query }) => query.curPage).length;
  const { y = 0 } = (await heading(app, w.vehicles).boundingBox()) ?? {};
  await app.page.mouse.move(200, y + 100);
  const scroll = async (distance: number) => {
    await app.page.mouse.wheel(look.language === 'ar' ? -distance : distance, 0);
    await isStill(app);
  };

  await scroll(200);
  expect(await pages()).toBe(0);
  await app.backend.fault({ match: featuredAds, delay: 2000 });
  await scroll(3000);
  const tenth = card(app, cars[9]?.title ?? '').first();
  const place = await tenth.boundingBox();
  await app.picture('home-row-waiting');
  await isStill(app);
  await isStill(app);
  expect(await tenth.boundingBox()).toEqual(place);
  await scroll(9000);
  expect(await tenth.boundingBox()).not.toEqual(place);
  expect(await pages()).toBe(1);
  await app.picture('home-row-end');
  expectNoFaults(app);
});

it('the second start shows the stored rows, whatever the network does', async () => {
  const app = await openApp();
  await heading(app, 'Vehicles').waitFor();
  await isStill(app);
  const sent = await sentRows(app);
  const title = sent.items.featured?.[0]?.title ?? '';
  const fresh = { ...sent, items: { ...sent.items, featured: [{ id: 1, title: 'Fresh from the press' }] } };

  await app.backend.fault({ match: featuredAds, delay: 4000, status: 200, body: fresh });
  await app.page.reload();
  await card(app, title).first().waitFor({ timeout: 3500 });
  await card(app, 'Fresh from the press').waitFor();

  await isStill(app);

  await app.backend.mend();
  await app.backend.fault({ match: '*', drop: true });
  await app.page.reload({ waitUntil: 'commit' });
  await card(app, 'Fresh from the press').waitFor();
  await app.sees('Server is not available.');
  expect(await app.page.getByRole('alert').count()).toBe(1);
  await isStill(app);
  await app.picture('home-no-network');
  await refresh(app);
  await card(app, 'Fresh from the press').waitFor();

  await app.backend.mend();
  await refresh(app);
  await card(app, title).first().waitFor();
  expectNoFaults(app);
});

it('a first visit without a network ends in a home that can be refreshed', async () => {
  const app = await openApp({ prepare: (backend) => backend.fault({ match: '*', drop: true }) });
  await app.sees('No data found.');
  await isStill(app);
  await app.picture('home-empty');
  await app.backend.mend();
  await app.backend.fault({ match: featuredAds, delay: 1500 });
  await refresh(app);
  await app.page.getByRole('progressbar', { name: 'Loading' }).waitFor();
  await app.picture('home-loading');
  await heading(app, 'Vehicles').waitFor();
  expectNoFaults(app);
});

it('the header closes with the scroll, and is never left half closed', async () => {
  const app = await openApp();
  await heading(app, 'Vehicles').waitFor();
  const search = app.page.getByPlaceholder('Search');
  const top = async () => (await heading(app, 'Featured').boundingBox())?.y;
  await isStill(app);
  const open = await top();
  await app.page.mouse.move(200, 500);
  await app.page.mouse.wheel(0, 12);
  await isStill(app);
  expect(await top()).toBe(open);
  await app.page.mouse.wheel(0, 28);
  await search.waitFor({ state: 'hidden' });
  await isStill(app);
  await app.picture('home-closed');
  await app.page.mouse.wheel(0, -40);
  await search.waitFor();
  await expect.poll(top).toBe(open);
});
