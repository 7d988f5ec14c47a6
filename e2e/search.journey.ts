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

it.each(languages)('search results have three layouts, and can be sorted: %o', async (look) => {
  const texts = words[look.language];
  const app = await openApp(look);
  await app.home();
  await app.page.getByPlaceholder(texts.search).first().fill('a');
  await app.page.keyboard.press('Enter');
  await app.sees(/QAR|ر\.ق/);
  await app.picture('search-list');
  for (const layout of ['grid', 'full']) {
    await press(app, texts.layout);
    await app.picture(`search-${layout}`);
  }
  await press(app, texts.sort);
  await app.picture('search-sort');
  await app.page.getByRole('radio', { name: texts.cheapest }).click();
  await app.picture('search-cheapest');
  expectNoFaults(app);
});

it.each(languages)('search results can be filtered: %o', async (look) => {
  const texts = words[look.language];
  const app = await openApp(look);
  await app.home();
  const tap = (name: string) => app.text(name).filter({ visible: true }).last().click();
  await app.page.getByPlaceholder(texts.search).first().fill('a');
  await app.page.keyboard.press('Enter');
  await app.sees(/QAR|ر\.ق/);
  await tap(texts.filter);
  await app.sees(texts.make);
  await app.picture('filters');
  await tap(texts.make);
  await tap(texts.toyota);
  await app.picture('filters-make');
  await tap(texts.done);
  await app.still();
  await app.page.getByLabel(texts.least).fill('90000');
  await app.page.getByLabel(texts.most).fill('9000');
  await tap(texts.apply);
  await app.picture('filters-wrong');
  await app.page.getByLabel(texts.most).fill('');
  // The button ignores taps that follow each other too quickly, so tap until it works.
  const tapApply = async () => {
    await tap(texts.apply);
    return app.onBench((bench) => bench.screen()?.name, null);
  };
  await expect.poll(tapApply).toBe('SearchScreen');
  await app.page.getByText(texts.make, { exact: true }).waitFor({ state: 'detached' });
  await app.picture('filters-results');
  expectNoFaults(app);
});
