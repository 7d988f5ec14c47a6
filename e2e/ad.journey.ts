import { expect, it } from 'vitest';
import { oddAds } from '../dev/backend/data/oddAds';
import { expectNoFaults, languages, openApp } from './app';

const propertyParams = { id: '528001', categoryId: 100561, propertyCategoryId: 3 };
const westBay = { id: 102, name: 'West Bay', translation: { en: 'West Bay', ar: 'الخليج الغربي' } };
const wordsByLanguage = {
  en: {
    more: 'Read More',
    less: 'Read Less',
    map: 'View on Map',
    number: '+974 0555 0122',
    sheet: 'Edit Location',
    picture: 'Picture',
  },
  ar: {
    more: 'اقرأ المزيد',
    less: 'عرض أقل',
    map: 'عرض على الخريطة',
    number: '+974 0555 0122',
    sheet: 'تعديل الموقع',
    picture: 'صورة',
  },
};

it.each(languages)('the page of an ad has its texts, pictures and map: %o', async (look) => {
  const app = await openApp(look);
  const { page } = app;
  const words = wordsByLanguage[look.language];
  await app.home();
  await app.onBench((bench, params) => bench.open('DetailedScreen', params), propertyParams);
  await app.sees('Mortgage Calculator');
  await app.picture('ad-home');

  await app.onBench((bench, id) => bench.open('DetailedScreen', { id, categoryId: 100566 }), oddAds.richText);
  await page.getByRole('button', { name: words.more }).click();
  await app.sees(words.less);
  // Phone numbers in the text are hidden until the user taps them, but not those in links.
  await page.getByText('Show Contact').first().click();
  await app.sees(words.number);
  await page.getByRole('link', { name: "the maker's page" }).press('Enter');
  expect(await app.onBench((bench) => bench.links.opened, null)).toEqual(['https://example.com/armchairs/05550197']);
  await app.picture('ad-text');

  // The full-screen picture has a progress bar until it has loaded.
  await page.getByRole('button', { name: `${words.picture} 1` }).press('Enter');
  const viewer = page.getByRole('dialog');
  await viewer.getByRole('img', { name: `${words.picture} 1` }).waitFor();
  await viewer.getByRole('progressbar').waitFor({ state: 'detached' });
  await page.keyboard.press('Escape');
  await viewer.waitFor({ state: 'detached' });

  await page.getByRole('link', { name: words.map }).press('Enter');
  await page.getByRole('application').waitFor();
  await app.picture('map');
  expectNoFaults(app);
});

it('an ad can be shared as a link, and WhatsApp opens a chat with its seller', async () => {
  const app = await openApp();
  const { page } = app;
  const browser = page.context();
  await browser.grantPermissions(['clipboard-read', 'clipboard-write']);
  await browser.route('https://wa.me/**', (route) => route.fulfill({ body: 'A chat' }));
  await app.home();
  const car = { id: 310001, categoryId: 100556, zelNextCategory: 'vehicles' } as const;
  await app.onBench((bench, params) => bench.open('DetailedScreen', params), car);
  await page.getByRole('button', { name: 'Share' }).click();
  await app.sees('Link copied');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/\/310001$/);

  const [chat] = await Promise.all([browser.waitForEvent('page'), app.text('WhatsApp').click()]);
  await chat.waitForURL(/^https:\/\/wa\.me\/97405550137\?text=.*310001/);
  expectNoFaults(app);
});

it('the page does not jump when a short text replaces its skeleton', async () => {
  const app = await openApp();
  await app.home();
  const item = { id: 7, title: 'Sofa', body: 'As new.' };
  await app.backend.fault({ match: 'POST /site/api/v4/detail-ads', status: 200, body: { item } });
  const layoutShifts = await app.page.evaluateHandle(() => {
    const seen: PerformanceEntry[] = [];
    new PerformanceObserver((list) => seen.push(...list.getEntries())).observe({ type: 'layout-shift' });
    return seen;
  });
  await app.onBench((bench) => bench.open('DetailedScreen', { id: 7, categoryId: 100566 }), null);
  await app.sees('Posted By');
  await app.page.getByRole('progressbar').waitFor({ state: 'detached' });
  await app.still();
  expect(await layoutShifts.jsonValue()).toEqual([]);
  expectNoFaults(app);
});

it.each(languages)('an address can be filled in on the sheet above the map: %o', async (look) => {
  const app = await openApp(look);
  await app.home();
  const locationParams = {
    key: 'location',
    options: [westBay],
    selectedValues: [{ ...westBay, field: 'location' }],
    skipPrev: true,
  };
  await app.onBench(
    (bench, params) => bench.open('SellStack', { screen: 'LocationSelection', params }),
    locationParams,
  );
  await app.sees(wordsByLanguage[look.language].sheet);
  await app.picture('place');
  const building = app.page.getByRole('textbox').last();
  await building.fill('12');
  await building.blur();
  expectNoFaults(app);
});
