import { expect, test } from 'vitest';
import { transformPropertyAds, transformPropertyFavoriteAd } from './properties';
import { transformPropertiesDetailAd } from './propertyDetail';
import { transformCarAds, transformCarDetailAd } from './vehicles';

const members = [
  'title price milage vehicleMake vehicleModel year images styleGenerated urls location user labels actions carFeatures',
  'priceFrequency purpose category propertyType companyUser features nearByAmenities downPayment commission bedroom',
].flatMap((names) => names.split(' '));

const odd = { id: 'x', name: 7, uri: 7, image: { uri: 7 }, urlAlias: 7, carFeature: null };

test.each([undefined, null, 'x', 7, true, {}, [], [null], odd, [odd]])('an ad of nothing but %j', (value) => {
  // JSON has no types, and neither has what a server sends on a bad day.
  const ad = JSON.parse(JSON.stringify(Object.fromEntries(members.map((name) => [name, value]))));
  for (const list of [transformCarAds([ad]), transformPropertyAds(100561, [ad]), transformPropertyFavoriteAd([ad])]) {
    expect(list).toEqual([expect.objectContaining({ images: expect.any(Array), labels: expect.any(Array) })]);
  }
  expect(transformCarDetailAd(ad).details).toEqual(expect.any(Array));
  expect(transformPropertiesDetailAd(ad, 100561, 1).details).toEqual(expect.any(Array));
});

test.each(['null', '"<html>"', '{}', '[null]', '[7]'])('in place of a list, %s is no ad', (text) => {
  const sent = JSON.parse(text);
  expect(transformCarAds(sent)).toEqual([]);
  expect(transformPropertyAds(100561, sent)).toEqual([]);
});
