import { expect, it } from 'vitest';
import { type App, expectNoFaults, languages, openApp } from './app';

const json = (value: unknown) => encodeURIComponent(JSON.stringify(value));
const arrive = (app: App, link: string) => app.onBench((bench, given) => bench.links.arrive(given), link);

it.each(languages)('a link that starts the app waits for the home and opens on top of it: %o', async (look) => {
  const app = await openApp(look);
  await app.shows('HomeScreen');
  await app.onBench((bench, link) => bench.links.startWith(link), `zel://AdDetail/${json('901336')}/${json('100566')}`);
  // Without the last run's home, the splash waits for the ads.
  await app.page.addInitScript(() => localStorage.removeItem('zellora:data:primary:homeSectionItems'));
  const release = app.backend.hold(/featured-ads$/);
  await app.page.reload();
  await app.shows('Splash');
  release();
  await app.shows('DetailedScreen', { id: '901336', categoryId: 100566 });
  await app.picture('launch-link');
  await app.goBack();
  await app.shows('HomeScreen');
  expectNoFaults(app);
});

it('a link opens over what the user is looking at; the home is moved back to', async () => {
  const app = await openApp();
  await app.shows('HomeScreen');
  await arrive(app, `zel://SearchScreen/${json({ keyword: 'sofa 50% off' })}`);
  await app.shows('SearchScreen', { searchValues: { keyword: 'sofa 50% off' }, globalSearch: false });
  for (const id of [901336, 901349, 901349]) await arrive(app, `zel://AdDetail/${id}/100566`);
  await app.shows('DetailedScreen', { id: 901349 });
  await app.goBack();
  await app.shows('DetailedScreen', { id: 901336 });
  await app.page.goBack();
  await app.shows('SearchScreen');
  await arrive(app, 'zel://BrowseCategoryScreen');
  await app.shows('BrowseCategoryScreen');
  await arrive(app, 'zel://HomeScreen');
  await app.shows('HomeScreen');
  await expect.poll(() => app.back().count()).toBe(0);
  expectNoFaults(app);
});

it('menus and dialogs stay with the screen that a link covers', async () => {
  const app = await openApp();
  const { page } = app;
  await app.home();
  await page.getByRole('button', { name: 'Category: Cars' }).click();
  await page.getByRole('radio').first().waitFor();
  await arrive(app, 'zel://AdDetail/901336/100566');
  await expect.poll(() => page.getByRole('radio').count()).toBe(0);

  await arrive(app, 'zel://HomeScreen');
  await app.gallery('Shared dialogs');
  const question = page.getByRole('dialog', { name: 'Delete this ad?' });
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await question.waitFor();
  await arrive(app, 'zel://AdDetail/901349/100566');
  await question.waitFor({ state: 'detached' });
  await page.goBack();
  await question.waitFor();
  expectNoFaults(app);
});

it('links that mean harm open nothing, or a screen that stands them', async () => {
  const app = await openApp();
  await app.shows('HomeScreen');
  for (const link of ['zel://', 'zel://SignIn', 'zel://__proto__', 'zel://AdDetail/1/2/3/4', 'javascript:alert(1)'])
    await arrive(app, link);
  await app.shows('HomeScreen');

  for (const value of [
    '%ZZ',
    json('<script>'),
    json(-1),
    json({ keyword: { a: [] }, cl_category: 'x', cur_page: null }),
  ])
    for (const link of [
      `SearchScreen/${value}`,
      `AdDetail/${value}/${value}`,
      `Website/${value}`,
      `MyAdsScreen/${value}`,
    ])
      await arrive(app, `zel://${link}`);
  await arrive(app, 'zel://RewardsHistory/SellStack');
  await app.shows('SignIn');
  await arrive(app, 'zel://HomeScreen');
  await app.shows('HomeScreen');
  expectNoFaults(app);
});
