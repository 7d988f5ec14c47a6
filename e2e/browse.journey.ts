import { expect, it } from 'vitest';
import { restartSignedIn } from './account';
import { type App, expectNoFaults, languages, openApp } from './app';

const words = {
  en: {
    items: 'Items',
    vehicles: 'Vehicles',
    rooms: 'Car Showrooms',
    room: 'Dunes Motors',
    all: 'See all Cars',
    remove: 'Delete',
  },
  ar: {
    items: 'سلع',
    vehicles: 'مركبات',
    rooms: 'معارض السيارات',
    room: 'Dunes Motors',
    all: 'عرض الكل: Cars',
    remove: 'حذف',
  },
};
const press = (app: App, name: string) =>
  app.page.getByRole('button', { name }).filter({ visible: true }).first().click();

it.each(languages)('the categories open their subcategories and showrooms: %o', async (look) => {
  const texts = words[look.language];
  const app = await openApp(look);
  await app.home();
  await app.page.getByRole('tab').nth(1).click();
  await app.sees(texts.items);
  await app.picture('browse');
  await press(app, texts.items);
  await app.page.getByRole('heading', { name: texts.items }).nth(1).waitFor();
  await app.picture('browse-category');
  await app.goBack();
  await press(app, texts.vehicles);
  await press(app, texts.rooms);
  await app.sees(texts.room);
  await app.picture('browse-showrooms');
  expectNoFaults(app);
});

it.each(languages)('favourites can be swiped, and a seller has a page: %o', async (look) => {
  const texts = words[look.language];
  const app = await openApp(look);
  await app.home();
  await restartSignedIn(app);
  await app.onBench((bench) => bench.open('Home', { screen: 'More', params: { screen: 'FavoriteScreen' } }), null);
  await app.sees(texts.all);
  await app.picture('favourites');
  await press(app, texts.all);
  await app.page.getByRole('checkbox').first().waitFor();
  await app.picture('favourites-all');
  // Dragging a card with the mouse ends with a click, which must not open the ad.
  await app.page.mouse.move(200, 150);
  await app.page.mouse.down();
  await app.page.mouse.move(look.language === 'ar' ? 380 : 20, 150, { steps: 10 });
  await app.page.mouse.up();
  await app.sees(texts.remove);
  await app.shows('MyAdsListScreen');

  const sellerDetails = { name: 'Sophie Turner', phone: '+97405550112', email: 'sophie.turner@example.com' };
  const seller = { ...sellerDetails, createdDate: '2023-09-16', uid: '5013', drupalUid: '1013' };
  await app.onBench(
    (bench, details) =>
      bench.open('SellerDetailScreen', { sellerDetails: details, itemId: '1', zelNextCategory: 'properties' }),
    seller,
  );
  await app.sees(texts.all);
  await app.picture('seller');
  expect(await app.page.getByRole('heading', { name: 'Sophie Turner' }).count()).toBe(1);
  expectNoFaults(app);
});
