import { expect, it } from 'vitest';
import { restartSignedIn } from './account';
import { type App, expectNoFaults, languages, openApp } from './app';

const words = {
  en: { home: 'Home', browse: 'Browse', sell: 'Create Ad', ads: 'My Ads', more: 'More' },
  ar: { home: 'الرئيسية', browse: 'تصفّح', sell: 'إضافة إعلان', ads: 'إعلاناتي', more: 'المزيد' },
};

const tab = (app: App, name: string) => app.page.getByRole('tab', { name, exact: true });
const isLit = async (app: App, name: string) =>
  expect.poll(() => tab(app, name).getAttribute('aria-selected')).toBe('true');

it.each(languages)('a visitor looks round the tabs, and is asked to sign in for the others: %o', async (look) => {
  const w = words[look.language];
  const app = await openApp(look);
  await isLit(app, w.home);
  const views = async () => {
    const events = await app.onBench((bench) => bench.analytics.events, null);
    return events.filter(({ name }) => name === 'screen_view').map(({ parameters }) => parameters.screen_name);
  };
  await expect.poll(views).toEqual(['Home_Screen']);
  await app.picture('tabs');
  for (const name of [w.more, w.browse]) {
    await tab(app, name).click();
    await isLit(app, name);
  }
  for (const name of [w.sell, w.ads]) {
    await tab(app, name).click();
    await app.shows('SignIn');
    await app.goBack();
    await isLit(app, w.browse);
  }
  const browse = 'BrowseCategory_Screen';
  await expect.poll(views).toEqual(['Home_Screen', browse, 'Login_Screen', browse, 'Login_Screen', browse]);
  expectNoFaults(app);
});

it('someone signed in goes straight to the sell flow and to My Ads', async () => {
  const app = await openApp();
  await app.home();
  await restartSignedIn(app);
  await tab(app, 'Create Ad').click();
  await app.shows('SellCategoryScreen');
  await app.goBack();
  await tab(app, 'My Ads').click();
  await isLit(app, 'My Ads');
  await app.sees('Draft');
  await app.picture('my-ads');
  expectNoFaults(app);
});

it('a link to the own ads leads visitors by way of the sign-in, and back to where they were', async () => {
  const app = await openApp();
  await app.home();
  await tab(app, 'Browse').click();
  await app.onBench((bench) => bench.links.arrive('zel://MyAdsScreen/Draft'), null);
  await app.shows('SignIn');
  await app.goBack();
  await isLit(app, 'Browse');

  await restartSignedIn(app);
  await tab(app, 'More').click();
  await app.onBench((bench) => bench.links.arrive('zel://MyAdsScreen/Draft'), null);
  await isLit(app, 'My Ads');
  await expect.poll(() => tab(app, 'Draft').getAttribute('aria-selected')).toBe('true');
  expectNoFaults(app);
});

it.each(languages)('a web page opens inside the app, and only a web page: %o', async (look) => {
  const w = words[look.language];
  const app = await openApp(look);
  await tab(app, w.home).waitFor();
  const open = (address: string) =>
    app.onBench(
      (bench, url) => bench.links.arrive(`zel://Website/${encodeURIComponent(JSON.stringify(url))}/%22Help%22`),
      address,
    );
  await open(`${app.backend.origin}/web/help`);
  await app.sees(/Help/);
  await app.page.locator('iframe').waitFor();
  await app.picture('web-page');
  await app.goBack();
  await isLit(app, w.home);

  await open('javascript:alert(1)');
  await app.sees(/Help/);
  expect(await app.page.locator('iframe').count()).toBe(0);
  expectNoFaults(app);
});
