import type { Locator, Route } from 'playwright-core';
import { expect, it } from 'vitest';
import { type App, expectNoFaults, frames, languages, openApp } from './app';

const featuredAds = '/shared/featured-ads';
const words = {
  en: { vehicles: 'Vehicles', recent: 'Recently Viewed' },
  ar: { vehicles: 'مركبات', recent: 'شوهدت مؤخرًا' },
};

interface RowsResponse {
  items: Record<string, { id: number; title: string; price: number }[]>;
}
const fetchRows = async (app: App, query = ''): Promise<RowsResponse> =>
  (await fetch(app.backend.origin + featuredAds + query)).json();

const heading = (app: App, name: string) => app.page.getByRole('heading', { name }).filter({ visible: true });
const cards = (app: App, title: string) => app.page.getByRole('button', { name: title }).filter({ visible: true });
const card = (app: App, title: string) => cards(app, title).first();
const press = (app: App, name: string) => app.page.getByRole('button', { name }).filter({ visible: true }).click();
const searchField = (app: App) => app.page.getByPlaceholder('Search');

/** Waits until the home screen has loaded its ads, and the splash screen has disappeared. */
async function homeOpens(app: App, row = 'Vehicles') {
  await heading(app, row).waitFor();
  await app.page.getByRole('img', { name: 'Zellora' }).waitFor({ state: 'detached' });
  await app.still();
}

/** Waits until an element has stopped moving, and returns its position. */
async function waitForPosition(locator: Locator) {
  const getPosition = async () => {
    const { x, y } = (await locator.boundingBox()) ?? { x: 0, y: 0 };
    return { x, y };
  };
  let position = await getPosition();
  let unchangedChecks = 0;
  while (unchangedChecks < 3) {
    await frames(locator.page(), 5);
    const newPosition = await getPosition();
    const isUnchanged = newPosition.x === position.x && newPosition.y === position.y;
    unchangedChecks = isUnchanged ? unchangedChecks + 1 : 0;
    position = newPosition;
  }
  return position;
}

it.each(languages)('the home screen shows the featured and the recently viewed ads: %o', async (look) => {
  const texts = words[look.language];
  const app = await openApp(look);
  await homeOpens(app, texts.vehicles);
  const [first, second] = (await fetchRows(app)).items.featured ?? [];
  if (!first || !second) throw new Error('The back end features no ads.');
  await expect.poll(() => card(app, first.title).innerText()).toContain(first.price.toLocaleString('en'));
  await app.picture('home');

  // Rows must not grow if there is more room than they need.
  const { height, width } = app.page.viewportSize()!;
  const getCardHeight = async () => (await card(app, first.title).boundingBox())?.height;
  const usualHeight = await getCardHeight();
  await app.page.setViewportSize({ width, height: 5000 });
  expect(await getCardHeight()).toBe(usualHeight);
  await app.page.setViewportSize({ width, height });

  for (const { id, title } of [first, second]) {
    await card(app, title).click();
    await app.shows('DetailedScreen', { id: String(id) });
    await app.goBack();
    await app.shows('HomeScreen');
  }
  await heading(app, texts.recent).waitFor();
  const [latest, earlier] = [
    await waitForPosition(cards(app, second.title).nth(1)),
    await waitForPosition(cards(app, first.title).nth(1)),
  ];
  expect(latest.x < earlier.x).toBe(look.language === 'en');
  await app.picture('home-recent');

  await app.page.mouse.move(200, 500);
  await app.scroll(0, 9000);
  await waitForPosition(app.page.getByRole('heading').last());
  await app.picture('home-end');
  expectNoFaults(app);
});

it.each(languages)('a row loads its second page when it is scrolled to the end: %o', async (look) => {
  const texts = words[look.language];
  const app = await openApp(look);
  await homeOpens(app, texts.vehicles);
  const last = (await fetchRows(app)).items[100556]?.at(-1)?.title ?? '';
  const nextTitle = (await fetchRows(app, '?categoryId=100556&curPage=2')).items[100556]?.at(0)?.title ?? '';
  // The test itself has sent one of the requests for a second page, above.
  const countPageRequests = async () =>
    (await app.backend.asked(featuredAds)).filter(({ query }) => query.curPage).length - 1;
  const { y } = await waitForPosition(heading(app, texts.vehicles));
  await app.page.mouse.move(200, y + 100);
  const scroll = (distance: number) => app.scroll(look.language === 'ar' ? -distance : distance, 0);

  await scroll(200);
  await waitForPosition(card(app, look.language === 'ar' ? 'ر.ق' : 'QAR'));
  expect(await countPageRequests()).toBe(0);

  const release = app.backend.hold(/featured-ads\?/);
  await scroll(3000);
  const positionWhileLoading = await waitForPosition(card(app, last));
  await app.picture('home-row-waiting');
  release();
  await card(app, nextTitle).waitFor();
  expect(await waitForPosition(card(app, last))).toEqual(positionWhileLoading);

  await scroll(9000);
  expect(await waitForPosition(card(app, last))).not.toEqual(positionWhileLoading);
  expect(await countPageRequests()).toBe(1);
  await app.picture('home-row-end');
  expectNoFaults(app);
});

it('the second start shows the stored ads, even if the network is slow or fails', async () => {
  const app = await openApp();
  await homeOpens(app);
  const response = await fetchRows(app);
  const title = response.items.featured?.[0]?.title ?? '';
  const newResponse = {
    ...response,
    items: { ...response.items, featured: [{ id: 1, title: 'Fresh from the press' }] },
  };
  const expectStored = (words: string) =>
    expect
      .poll(() => app.page.evaluate(() => localStorage.getItem('zellora:data:primary:homeAdItems')))
      .toContain(words);

  await expectStored(title);
  await app.backend.fault({ match: `GET ${featuredAds}`, status: 200, body: newResponse });
  const release = app.backend.hold(/featured-ads$/);
  await app.page.reload();
  await card(app, title).waitFor();
  release();
  await card(app, 'Fresh from the press').waitFor();
  await expectStored('Fresh from the press');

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

it('the home screen loads when the network is back, and keeps the text in the search field', async () => {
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

it('the header is never left half open, and the home screen keeps its position while an ad is open', async () => {
  const app = await openApp();
  await homeOpens(app);
  const featured = heading(app, 'Featured');
  const openPosition = await waitForPosition(featured);
  await app.page.mouse.move(200, 500);
  await app.scroll(0, 12);
  await expect.poll(() => waitForPosition(featured)).toEqual(openPosition);
  await app.scroll(0, 28);
  await searchField(app).waitFor({ state: 'hidden' });
  await waitForPosition(featured);
  await app.picture('home-closed');

  await app.scroll(0, 1500);
  const servicesPosition = await waitForPosition(heading(app, 'Services'));
  await app.page.mouse.click(100, servicesPosition.y + 100);
  await app.shows('DetailedScreen');
  await press(app, 'Back');
  await expect.poll(() => waitForPosition(heading(app, 'Services'))).toEqual(servicesPosition);

  // The browser hides a screen with two others above it, and reports the height 0 for it.
  await app.onBench((bench) => bench.open('Gallery'), null);
  await heading(app, 'Gallery').waitFor();
  await app.onBench((bench) => bench.open('WebScreen'), null);
  await app.shows('WebScreen');
  await app.goBack();
  await app.goBack();
  // During the transition, the closing screen would get the next scroll event.
  await app.home();
  await expect.poll(() => waitForPosition(heading(app, 'Services'))).toEqual(servicesPosition);

  // Chromium ignores the mouse wheel until the mouse has moved on the screen that is visible again.
  await app.page.mouse.move(200, 500);
  await app.scroll(0, -3000);
  await searchField(app).waitFor();
  await expect.poll(() => waitForPosition(featured)).toEqual(openPosition);
  await heading(app, 'Recently Viewed').waitFor();
  expectNoFaults(app);
});

it('the phone frame of the development server shows whether the app is being built or has failed', async () => {
  const note = /is being built/;
  const { page } = await openApp({
    path: '/phone.html',
    prepare: (_, { page, text }) => {
      // The frame has to show the note before the app's code arrives.
      const continueAfterNote = async (code: Route) => {
        await text(note).waitFor();
        await code.continue();
      };
      return page.route('**/*.js', continueAfterNote, { times: 1 });
    },
  });
  await page.frameLocator('iframe').getByRole('tab').first().waitFor();
  await page.getByText(note).waitFor({ state: 'hidden' });
  await page.route('**/*.js', (code) => code.fulfill({ status: 500 }));
  await page.reload();
  await page.getByText('Zellora could not be built.').waitFor();
});

it('in the phone frame, dragging a row of cards with the mouse scrolls it without opening an ad', async () => {
  const { page } = await openApp({ path: '/phone.html' });
  const phone = page.frameLocator('iframe');
  const row = phone.getByRole('heading', { name: 'Vehicles' });
  await row.waitFor();
  const evaluateInFrame = <Result>(task: () => Result) => page.frames()[1]!.evaluate(task);
  await evaluateInFrame(() => window.zellora?.still());
  const { y } = (await row.boundingBox())!;
  await page.mouse.move(300, y + 100);
  await page.mouse.down();
  await page.mouse.move(100, y + 100, { steps: 5 });
  // The row must stay where it is when the mouse is released without moving.
  await frames(page, 10);
  await page.mouse.up();
  const getScrollPosition = () =>
    evaluateInFrame(() => Math.max(...[...document.querySelectorAll('*')].map((view) => view.scrollLeft)));
  await expect.poll(getScrollPosition).toBe(200);
  await evaluateInFrame(() => window.zellora?.still());
  expect(await evaluateInFrame(() => window.zellora?.screen()?.name)).toBe('HomeScreen');
  await page.mouse.click(300, y + 100);
  await expect.poll(() => evaluateInFrame(() => window.zellora?.screen()?.name)).toBe('DetailedScreen');
});
