import type { Locator } from 'playwright-core';
import { expect, it } from 'vitest';
import { type App, expectNoFaults, frames, languages, openApp } from './app';

const featuredAds = '/shared/featured-ads';
const words = {
  en: { vehicles: 'Vehicles', recent: 'Recently Viewed' },
  ar: { vehicles: 'مركبات', recent: 'شوهدت مؤخرًا' },
};

interface Sent {
  items: Record<string, { id: number; title: string; price: number }[]>;
}
/** What the home's rows are sent. */
const sentRows = async (app: App, query = ''): Promise<Sent> =>
  (await fetch(app.backend.origin + featuredAds + query)).json();

const heading = (app: App, name: string) => app.page.getByRole('heading', { name }).filter({ visible: true });
const cards = (app: App, title: string) => app.page.getByRole('button', { name: title }).filter({ visible: true });
const card = (app: App, title: string) => cards(app, title).first();
const press = (app: App, name: string) => app.page.getByRole('button', { name }).filter({ visible: true }).click();
const searchField = (app: App) => app.page.getByPlaceholder('Search');

async function homeOpens(app: App, row = 'Vehicles') {
  await heading(app, row).waitFor();
  await app.page.getByRole('img', { name: 'Zellora' }).waitFor({ state: 'detached' });
  await app.still();
}

/** Where it comes to rest. */
async function placeOf(it: Locator) {
  for (let last = '', times = 0; ; ) {
    const { x, y } = (await it.boundingBox()) ?? { x: 0, y: 0 };
    const place = `${x} ${y}`;
    times = place === last ? times + 1 : 0;
    if (times > 2) return { x, y };
    last = place;
    await frames(it.page(), 5);
  }
}

it.each(languages)('the home shows the ads that were sent, and those opened last: %o', async (look) => {
  const w = words[look.language];
  const app = await openApp(look);
  await homeOpens(app, w.vehicles);
  const [first, second] = (await sentRows(app)).items.featured ?? [];
  if (!first || !second) throw new Error('The back end features no ads.');
  await expect.poll(() => card(app, first.title).innerText()).toContain(first.price.toLocaleString('en'));
  await app.picture('home');

  // Rows that do not fill the window keep their height.
  const { height, width } = app.page.viewportSize()!;
  const size = async () => (await card(app, first.title).boundingBox())?.height;
  const usual = await size();
  await app.page.setViewportSize({ width, height: 5000 });
  expect(await size()).toBe(usual);
  await app.page.setViewportSize({ width, height });

  for (const { id, title } of [first, second]) {
    await card(app, title).click();
    await app.shows('DetailedScreen', { id: String(id) });
    await app.goBack();
    await app.shows('HomeScreen');
  }
  await heading(app, w.recent).waitFor();
  const [latest, earlier] = [
    await placeOf(cards(app, second.title).nth(1)),
    await placeOf(cards(app, first.title).nth(1)),
  ];
  expect(latest.x < earlier.x).toBe(look.language === 'en');
  await app.picture('home-recent');

  await app.page.mouse.move(200, 500);
  await app.scroll(0, 9000);
  await placeOf(app.page.getByRole('heading').last());
  await app.picture('home-end');
  expectNoFaults(app);
});

it.each(languages)('a row takes its second page at its end: %o', async (look) => {
  const w = words[look.language];
  const app = await openApp(look);
  await homeOpens(app, w.vehicles);
  const last = (await sentRows(app)).items[100556]?.at(-1)?.title ?? '';
  const next = (await sentRows(app, '?categoryId=100556&curPage=2')).items[100556]?.at(0)?.title ?? '';
  const pages = async () => (await app.backend.asked(featuredAds)).filter(({ query }) => query.curPage).length - 1;
  const { y } = await placeOf(heading(app, w.vehicles));
  await app.page.mouse.move(200, y + 100);
  const scroll = (distance: number) => app.scroll(look.language === 'ar' ? -distance : distance, 0);

  await scroll(200);
  await placeOf(card(app, look.language === 'ar' ? 'ر.ق' : 'QAR'));
  expect(await pages()).toBe(0);

  const release = app.backend.hold(/featured-ads\?/);
  await scroll(3000);
  const waiting = await placeOf(card(app, last));
  await app.picture('home-row-waiting');
  release();
  await card(app, next).waitFor();
  expect(await placeOf(card(app, last))).toEqual(waiting);

  await scroll(9000);
  expect(await placeOf(card(app, last))).not.toEqual(waiting);
  expect(await pages()).toBe(1);
  await app.picture('home-row-end');
  expectNoFaults(app);
});

it('the second start shows the stored rows, whatever the network does', async () => {
  const app = await openApp();
  await homeOpens(app);
  const sent = await sentRows(app);
  const title = sent.items.featured?.[0]?.title ?? '';
  const fresh = { ...sent, items: { ...sent.items, featured: [{ id: 1, title: 'Fresh from the press' }] } };
  const isStored = (words: string) =>
    expect
      .poll(() => app.page.evaluate(() => localStorage.getItem('zellora:data:primary:homeAdItems')))
      .toContain(words);

  await isStored(title);
  await app.backend.fault({ match: `GET ${featuredAds}`, status: 200, body: fresh });
  const release = app.backend.hold(/featured-ads$/);
  await app.page.reload();
  await card(app, title).waitFor();
  release();
  await card(app, 'Fresh from the press').waitFor();
  await isStored('Fresh from the press');

  await app.backend.mend();
  await app.backend.fault({ match: '*', drop: true });
  await app.page.reload({ waitUntil: 'commit' });
  await card(app, 'Fresh from the press').waitFor();
  await app.sees('Server is not available.');
  expect(await app.page.getByRole('alert').count()).toBe(1);
  await homeOpens(app);
  await app.picture('home-no-network');
  await press(app, 'Refresh');
  await card(app, 'Fresh from the press').waitFor();

  await app.backend.mend();
  await press(app, 'Refresh');
  await card(app, title).waitFor();
  expectNoFaults(app);
});

it('a first visit without a network ends in a home that loads with it, and keeps what is typed meanwhile', async () => {
  const app = await openApp({ prepare: (backend) => backend.fault({ match: '*', drop: true }) });
  await app.sees('Try again');
  await app.picture('home-empty');
  await searchField(app).fill('corolla');
  await app.onBench((bench) => bench.network.set(false), null);
  await app.backend.mend();
  const release = app.backend.hold(/featured-ads$/);
  await app.onBench((bench) => bench.network.set(true), null);
  await app.page.getByRole('progressbar', { name: 'Loading' }).waitFor();
  await app.picture('home-loading');
  await app.page.keyboard.type(' 2019');
  release();
  await heading(app, 'Vehicles').waitFor();
  expect(await searchField(app).inputValue()).toBe('corolla 2019');

  await press(app, 'Refresh');
  await expect.poll(() => searchField(app).inputValue()).toBe('');
  await heading(app, 'Vehicles').waitFor();
  expectNoFaults(app);
});

it('the header is never left half closed, and an opened ad leaves the home where it was', async () => {
  const app = await openApp();
  await homeOpens(app);
  const featured = heading(app, 'Featured');
  const open = await placeOf(featured);
  await app.page.mouse.move(200, 500);
  await app.scroll(0, 12);
  await expect.poll(() => placeOf(featured)).toEqual(open);
  await app.scroll(0, 28);
  await searchField(app).waitFor({ state: 'hidden' });
  await placeOf(featured);
  await app.picture('home-closed');

  await app.scroll(0, 1500);
  const place = await placeOf(heading(app, 'Services'));
  await app.page.mouse.click(100, place.y + 100);
  await app.shows('DetailedScreen');
  await press(app, 'Back');
  await expect.poll(() => placeOf(heading(app, 'Services'))).toEqual(place);

  await app.scroll(0, -3000);
  await searchField(app).waitFor();
  await expect.poll(() => placeOf(featured)).toEqual(open);
  await heading(app, 'Recently Viewed').waitFor();
  expectNoFaults(app);
});

it('the picture of a phone says that the app is being built, until it is there or cannot be', async () => {
  const note = /is being built/;
  const { page } = await openApp({
    path: '/phone.html',
    prepare: (_, { page, text }) =>
      page.route(
        '**/*.js',
        (code) =>
          text(note)
            .waitFor()
            .then(() => code.continue()),
        { times: 1 },
      ),
  });
  await page.frameLocator('iframe').getByRole('tab').first().waitFor();
  await page.getByText(note).waitFor({ state: 'hidden' });
  await page.route('**/*.js', (code) => code.fulfill({ status: 500 }));
  await page.reload();
  await page.getByText('Zellora could not be built.').waitFor();
});

it('a mouse moves a strip of cards in the picture of a phone, and opens none of them', async () => {
  const { page } = await openApp({ path: '/phone.html' });
  const phone = page.frameLocator('iframe');
  const row = phone.getByRole('heading', { name: 'Vehicles' });
  await row.waitFor();
  const inPhone = <Result>(task: () => Result) => page.frames()[1]!.evaluate(task);
  await inPhone(() => window.zellora?.still());
  const { y } = (await row.boundingBox())!;
  await page.mouse.move(300, y + 100);
  await page.mouse.down();
  await page.mouse.move(100, y + 100, { steps: 5 });
  // Let go at rest, the strip stays where it is.
  await frames(page, 10);
  await page.mouse.up();
  const moved = () => inPhone(() => Math.max(...[...document.querySelectorAll('*')].map((view) => view.scrollLeft)));
  await expect.poll(moved).toBe(200);
  await inPhone(() => window.zellora?.still());
  expect(await inPhone(() => window.zellora?.screen()?.name)).toBe('HomeScreen');
  await page.mouse.click(300, y + 100);
  await expect.poll(() => inPhone(() => window.zellora?.screen()?.name)).toBe('DetailedScreen');
});
