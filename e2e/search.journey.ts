import { it } from 'vitest';
import { type App, expectNoFaults, languages, openApp } from './app';

const words = {
  en: { search: 'Search', layout: 'Change layout', sort: 'SORT BY', cheapest: 'Price-Lowest to Highest' },
  ar: { search: 'بحث', layout: 'تغيير طريقة العرض', sort: 'ترتيب حسب', cheapest: 'السعر: من الأقل إلى الأعلى' },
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
