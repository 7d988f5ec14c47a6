import { expect, test } from 'vitest';
import { transformMainSiteDetailAd } from './mainSiteDetail';

const year = { field: 'year', label: 'Year', value: '2020' };
const feature = { field: 'Car_Features', label: 'Features', value: 'Sunroof' };
const item = { id: 7, title: 'Yamaha R6', category_id: 100556, details: [year, feature] };
const related = [{ id: 8 }];

test.each([
  [
    'a published ad',
    { item: { ...item, draft_id: 5 }, related_ads: related },
    {},
    { draft_id: undefined, details: [year], featureArray: [feature], relatedAds: related },
  ],
  [
    'a job, whose category is the requested one',
    { item, related },
    { category_id: 900000001 },
    { category_id: 900000001, details: [year], featureArray: [feature], relatedAds: related },
  ],
  [
    'a draft of a vehicle',
    { item: { ...item, id: undefined, draft_id: 5 }, related },
    { isDraft: true },
    { id: 5, draft_id: 5, details: [year], featureArray: [feature], relatedAds: [] },
  ],
  [
    'a draft of a job, which lists its features as normal details',
    { item },
    { isDraft: true, category_id: 900000001 },
    { draft_id: 7, category_id: 900000001, details: [year, feature], featureArray: [], relatedAds: [] },
  ],
])('the details of %s', (_, response, params, expected) => {
  expect(transformMainSiteDetailAd(response, params)).toEqual({ ...item, ...expected });
});

test('a response without related ads, or without an ad', () => {
  expect(transformMainSiteDetailAd({ item }, {})?.relatedAds).toEqual([]);
  for (const response of [{ item: null }, { item: { title: 'Gone' } }])
    expect(transformMainSiteDetailAd(response, {})).toBeUndefined();
});
