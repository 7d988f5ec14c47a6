import { expect, it } from 'vitest';
import { restartSignedIn } from './account';
import { type App, expectNoFaults, languages, openApp } from './app';

const words = {
  en: { home: 'Home', browse: 'Browse', sell: 'Create Ad', ads: 'My Ads', more: 'More' },
  ar: { home: 'الرئيسية', browse: 'تصفّح', sell: 'إضافة إعلان', ads: 'إعلاناتي', more: 'المزيد' },
};

const tab = (app: App, name: string) => app.page.getByRole('tab', { name, exact: true });
const expectSelected = async (app: App, name: string) =>
  expect.poll(() => tab(app, name).getAttribute('aria-selected')).toBe('true');

it.each(languages)('visitors can open some tabs, and have to sign in for the others: %o', async (look) => {
  const texts = words[look.language];
  const app = await openApp(look);
  await expectSelected(app, texts.home);
  const views = async () => {
    const events = await app.onBench((bench) => bench.analytics.events, null);
    return events.filter(({ name }) => name === 'screen_view').map(({ parameters }) => parameters.screen_name);
  };
  await expect.poll(views).toEqual(['Home_Screen']);
  await app.picture('tabs');
  for (const name of [texts.more, texts.browse]) {
    await tab(app, name).click();
    await expectSelected(app, name);
  }
  for (const name of [texts.sell, texts.ads]) {
    await tab(app, name).click();
    await app.shows('SignIn');
    await app.goBack();
    await expectSelected(app, texts.browse);
  }
  const browse = 'BrowseCategory_Screen';
  await expect.poll(views).toEqual(['Home_Screen', browse, 'Login_Screen', browse, 'Login_Screen', browse]);
  expectNoFaults(app);
});

it('signed-in users can open the sell flow and My Ads', async () => {
  const app = await openApp();
  await app.home();
  await restartSignedIn(app);
  await tab(app, 'Create Ad').click();
  await app.shows('SellCategoryScreen');
  await app.goBack();
  await tab(app, 'My Ads').click();
  await expectSelected(app, 'My Ads');
  await app.sees('Draft');
  await app.picture('my-ads');
  expectNoFaults(app);
});

it('a link to My Ads asks visitors to sign in, and going back returns to the previous tab', async () => {
  const app = await openApp();
  await app.home();
  await tab(app, 'Browse').click();
  await app.onBench((bench) => bench.links.arrive('zel://MyAdsScreen/Draft'), null);
  await app.shows('SignIn');
  await app.goBack();
  await expectSelected(app, 'Browse');

  await restartSignedIn(app);
  await tab(app, 'More').click();
  await app.onBench((bench) => bench.links.arrive('zel://MyAdsScreen/Draft'), null);
  await expectSelected(app, 'My Ads');
  await expect.poll(() => tab(app, 'Draft').getAttribute('aria-selected')).toBe('true');
  expectNoFaults(app);
});

it.each(languages)('a link opens a web page inside the app, but no other kind of URL: %o', async (look) => {
  const texts = words[look.language];
  const app = await openApp(look);
  await tab(app, texts.home).waitFor();
  const openWebPage = (address: string) =>
    app.onBench(
      (bench, url) => bench.links.arrive(`zel://Website/${encodeURIComponent(JSON.stringify(url))}/%22Help%22`),
      address,
    );
  await openWebPage(`${app.backend.origin}/web/help`);
  await app.sees(/Help/);
  await app.page.locator('iframe').waitFor();
  await app.picture('web-page');
  await app.goBack();
  await expectSelected(app, texts.home);

  await openWebPage('javascript:alert(1)');
  await app.sees(/Help/);
  expect(await app.page.locator('iframe').count()).toBe(0);
  expectNoFaults(app);
});
