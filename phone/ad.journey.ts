import { expect, it } from 'vitest';
import { oddAds } from '../dev/backend/data/oddAds';
import { startPhone } from './phone';

const items = 100566;

async function openAd(id: number, categoryId: number, more: object = {}, language: 'en' | 'ar' = 'en') {
  const phone = await startPhone({ language });
  await phone.sees(language === 'en' ? 'Vehicles' : 'مركبات');
  await phone.onBench((bench, given) => bench.navigate('DetailedScreen', given), { id, categoryId, ...more });
  await phone.advance(600);
  return phone;
}

it.each(['en', 'ar'] as const)('an ad leads to its place on the map, and on to a map app: %s', async (language) => {
  const phone = await openAd(oddAds.richText, items, {}, language);
  const w = {
    en: { map: 'View on Map', place: 'West Bay, Doha', street: 'Street Number', open: 'Open in Maps' },
    ar: { map: 'عرض على الخريطة', place: 'الخليج الغربي، الدوحة', street: 'رقم الشارع', open: 'فتح في الخرائط' },
  }[language];
  await phone.press(w.map);
  await phone.sees(w.street);
  await phone.press(w.open);
  expect(phone.services.opened).toEqual([`geo:25.3215,51.5291?q=25.3215,51.5291(${encodeURIComponent(w.place)})`]);
  // The pin's, and the panel's.
  expect(phone.texts().filter((text) => text === w.place)).toHaveLength(2);
  expect(phone.errors).toEqual([]);
});

it('a picture opens on the whole screen, and a long pull down puts it away', async () => {
  const phone = await openAd(oddAds.thirtyPictures, items);
  const page = phone.texts();
  await phone.drag('Picture 1', { x: -200 });
  await phone.press('Picture 2');
  expect(phone.texts()).toEqual([]);
  await phone.drag('Picture 2', { y: 100 });
  expect(phone.texts()).toEqual([]);
  await phone.drag('Picture 2', { y: 250 });
  expect(phone.texts()).toEqual(page);
  expect(phone.errors).toEqual([]);
});
