import { expect, it } from 'vitest';
import { type App, expectNoFaults, languages, openApp } from './app';

const encodeJson = (value: unknown) => encodeURIComponent(JSON.stringify(value));
const openLink = (app: App, link: string) => app.onBench((bench, url) => bench.links.arrive(url), link);

it.each(languages)('a link that starts the app opens its screen above the home screen: %o', async (look) => {
  const app = await openApp(look);
  await app.shows('HomeScreen');
  await app.onBench(
    (bench, link) => bench.links.startWith(link),
    `zel://AdDetail/${encodeJson('901336')}/${encodeJson('100566')}`,
  );
  // Without stored rows, the splash screen waits for the ads.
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

it('a link opens above the current screen, but a link to the home screen goes back to it', async () => {
  const app = await openApp();
  await app.shows('HomeScreen');
  await openLink(app, `zel://SearchScreen/${encodeJson({ keyword: 'sofa 50% off' })}`);
  await app.shows('SearchScreen', { searchValues: { keyword: 'sofa 50% off' }, globalSearch: false });
  for (const id of [901336, 901349, 901349]) await openLink(app, `zel://AdDetail/${id}/100566`);
  await app.shows('DetailedScreen', { id: 901349 });
  await app.goBack();
  await app.shows('DetailedScreen', { id: 901336 });
  await app.page.goBack();
  await app.shows('SearchScreen');
  await openLink(app, 'zel://BrowseCategoryScreen');
  await app.shows('BrowseCategoryScreen');
  await openLink(app, 'zel://HomeScreen');
  await app.shows('HomeScreen');
  await expect.poll(() => app.back().count()).toBe(0);
  expectNoFaults(app);
});

it('a dialog is hidden while a link has opened another screen above it', async () => {
  const app = await openApp();
  const { page } = app;
  await app.home();
  await page.getByRole('button', { name: 'Category: Cars' }).click();
  await page.getByRole('radio').first().waitFor();
  await openLink(app, 'zel://AdDetail/901336/100566');
  await expect.poll(() => page.getByRole('radio').count()).toBe(0);

  await openLink(app, 'zel://HomeScreen');
  await app.gallery('Shared dialogs');
  const question = page.getByRole('dialog', { name: 'Delete this ad?' });
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await question.waitFor();
  await openLink(app, 'zel://AdDetail/901349/100566');
  await question.waitFor({ state: 'detached' });
  await page.goBack();
  await question.waitFor();
  expectNoFaults(app);
});

it('malicious links open nothing, or a screen that can handle them', async () => {
  const app = await openApp();
  await app.shows('HomeScreen');
  for (const link of ['zel://', 'zel://SignIn', 'zel://__proto__', 'zel://AdDetail/1/2/3/4', 'javascript:alert(1)'])
    await openLink(app, link);
  await app.shows('HomeScreen');

  const maliciousValues = [
    '%ZZ',
    encodeJson('<script>'),
    encodeJson(-1),
    encodeJson({ keyword: { a: [] }, cl_category: 'x', cur_page: null }),
  ];
  for (const value of maliciousValues) {
    await openLink(app, `zel://SearchScreen/${value}`);
    await openLink(app, `zel://AdDetail/${value}/${value}`);
    await openLink(app, `zel://Website/${value}`);
    await openLink(app, `zel://MyAdsScreen/${value}`);
  }
  await openLink(app, 'zel://RewardsHistory/SellStack');
  await app.shows('SignIn');
  await openLink(app, 'zel://HomeScreen');
  await app.shows('HomeScreen');
  expectNoFaults(app);
});
