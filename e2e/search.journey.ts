import { expect, it } from 'vitest';
import { type App, expectNoFaults, languages, openApp } from './app';

const words = {
  en: {
    search: 'Search',
    layout: 'Change layout',
    sort: 'SORT BY',
    cheapest: 'Price-Lowest to Highest',
    filter: 'Filter',
    make: 'Make',
    toyota: 'Toyota',
    done: 'Done',
    least: 'Min Price',
    most: 'Max Price',
    apply: 'Apply',
  },
  ar: {
    search: 'بحث',
    layout: 'تغيير طريقة العرض',
    sort: 'ترتيب حسب',
    cheapest: 'السعر: من الأقل إلى الأعلى',
    filter: 'تصفية',
    make: 'الماركة',
    toyota: 'تويوتا',
    done: 'تم',
    least: 'أدنى سعر',
    most: 'أعلى سعر',
    apply: 'تطبيق',
  },
};
const press = (app: App, name: string) => app.page.getByRole('button', { name }).filter({ visible: true }).click();

it.each(languages)('results in each layout, and the ways to sort them: %o', async (look) => {
  const w = words[look.language];
  const app = await openApp(look);
  await app.home();
  await app.page.getByPlaceholder(w.search).first().fill('a');
  await app.page.keyboard.press('Enter');
  await app.sees(/QAR|ر\.ق/);
  await app.picture('search-list');
  for (const layout of ['grid', 'full']) {
    await press(app, w.layout);
    await app.picture(`search-${layout}`);
  }
  await press(app, w.sort);
  await app.picture('search-sort');
  await app.page.getByRole('radio', { name: w.cheapest }).click();
  await app.picture('search-cheapest');
  expectNoFaults(app);
});

it.each(languages)('a search is narrowed: %o', async (look) => {
  const w = words[look.language];
  const app = await openApp(look);
  await app.home();
  const tap = (name: string) => app.text(name).filter({ visible: true }).last().click();
  await app.page.getByPlaceholder(w.search).first().fill('a');
  await app.page.keyboard.press('Enter');
  await app.sees(/QAR|ر\.ق/);
  await tap(w.filter);
  await app.sees(w.make);
  await app.picture('filters');
  await tap(w.make);
  await tap(w.toyota);
  await app.picture('filters-make');
  await tap(w.done);
  await app.still();
  await app.page.getByLabel(w.least).fill('90000');
  await app.page.getByLabel(w.most).fill('9000');
  await tap(w.apply);
  await app.picture('filters-wrong');
  await app.page.getByLabel(w.most).fill('');
  // Two quick taps are one.
  const applied = async () => {
    await tap(w.apply);
    return app.onBench((bench) => bench.screen()?.name, null);
  };
  await expect.poll(applied).toBe('SearchScreen');
  await app.page.getByText(w.make, { exact: true }).waitFor({ state: 'detached' });
  await app.picture('filters-results');
  expectNoFaults(app);
});
