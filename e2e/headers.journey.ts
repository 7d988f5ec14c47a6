import { expect, it } from 'vitest';
import { type App, expectNoFaults, languages, openApp } from './app';

const button = (app: App, name: string) => app.page.getByRole('button', { name, exact: true });

it('a search on the home screen opens in the selected category', async () => {
  const app = await openApp();
  await app.home();
  const field = app.page.getByRole('textbox', { name: 'Search' }).filter({ visible: true });
  await field.fill('villa with garden');
  await app.page.getByRole('button', { name: 'Category: Cars' }).filter({ visible: true }).click();
  const properties = app.page.getByRole('radio', { name: 'Properties', exact: true });
  await properties.waitFor();
  await app.picture('search-categories');
  await properties.click();
  await app.shows('SearchScreen', { categoryName: 'Properties', searchValues: { keyword: 'villa with garden' } });
  expectNoFaults(app);
});

it.each(languages)('the header collapses while scrolling, and its title gets smaller: %o', async (look) => {
  const app = await openApp(look);
  await app.gallery('Headers');
  // A long text must not cover the button that clears it.
  const search = app.page.getByRole('textbox', { name: 'Land Cruiser' });
  await search.fill('Land Cruiser with seven seats, a sunroof and a full service history');
  await app.picture('headers');
  await app.page.getByRole('button', { name: /^(Clear|مسح)$/ }).click();
  expect(await search.inputValue()).toBe('');
  const list = app.page.getByTestId('home');
  const title = app.page.getByRole('heading', { name: 'Zellora' }).filter({ visible: true });
  const getFontSize = () => title.evaluate((element) => getComputedStyle(element).fontSize);
  await list.scrollIntoViewIfNeeded();
  expect(await getFontSize()).toBe(look.language === 'ar' ? '30px' : '34px');
  await list.evaluate((element) => {
    element.scrollTop = 60;
  });
  await expect.poll(getFontSize).toBe('17px');
  await app.picture('header-closed');
  expectNoFaults(app);
});

const words = {
  en: { remove: 'Remove', search: 'Search', typed: 'pearl (qatar)', pearl: 'Pearl (Qatar)' },
  ar: { remove: 'إزالة', search: 'بحث', typed: '(اللؤلؤة', pearl: 'اللؤلؤة (قطر)' },
};

it.each(languages)(
  'the shared dialogs return the selection, and react to a double click only once: %o',
  async (look) => {
    const app = await openApp(look);
    await app.gallery('Shared dialogs');
    const texts = words[look.language];
    const dialog = app.page.getByRole('dialog');
    await button(app, 'Delete').click();
    await app.picture('dialog-delete');
    await dialog.getByRole('button', { name: texts.remove }).dblclick();
    await dialog.waitFor({ state: 'detached' });
    await app.sees(/1 deleted/);

    await button(app, 'Pick a location').click();
    const locations = dialog.getByRole('radio');
    await expect.poll(() => locations.count()).toBe(4);
    await app.picture('dialog-location');
    await dialog.getByRole('textbox', { name: texts.search }).fill(texts.typed);
    await expect.poll(() => locations.allInnerTexts()).toEqual([expect.stringContaining(texts.pearl)]);
    await locations.click();
    await app.sees(/1 deleted, Pearl/);
    expectNoFaults(app);
  },
);
