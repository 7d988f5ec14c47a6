import { expect, test } from 'vitest';
import { transformPropertyAds } from '@/services/adapters/properties';
import { transformPropertiesDetailAd } from '@/services/adapters/propertyDetail';
import { transformCarAds, transformCarDetailAd } from '@/services/adapters/vehicles';
import type { AdCardRecord } from '@/services/records/adCards';
import { featuredAds } from '@/services/records/home';
import { propertyAd } from '@/services/records/properties';
import { siteItem } from '@/services/records/siteAds';
import { vehicleAd } from '@/services/records/vehicles';
import { transformHomeAdItems } from '../home/rows';
import { pagedCards, searchCards } from './adCards';

const members = [
  'title price image_count images pictures cover_picture company_logo labels actions location user type category_id',
  'milage vehicleMake vehicleModel year styleGenerated urls carFeatures priceFrequency purpose category propertyType',
  'companyUser features nearByAmenities downPayment commission bedroom poster jobseeker_photo position employment_type',
].flatMap((names) => names.split(' '));

const odd = {
  id: {},
  name: [],
  uri: {},
  url: {},
  label: {},
  translation: { en: {} },
  image: { uri: [] },
  carFeature: 1,
};

/** What a card draws as it is. */
const drawn = ({ title, price, location, poster, labels = [], pictures = [] }: AdCardRecord) => [
  ...[title, price, location, poster, ...pictures],
  ...labels.flatMap(({ label, color, translation }) => [label, color, translation?.en]),
];

test.each([null, 'x', 7, true, {}, [], [null], odd, [odd]])('ads of nothing but %j are drawn, or left out', (value) => {
  const sent = { ...Object.fromEntries(members.map((name) => [name, value])), adId: 1, id: 1, offerId: 1 };
  const [car, home, thing] = [vehicleAd(sent)!, propertyAd(sent)!, siteItem(sent)!];
  const ads = [...transformCarAds([car]), ...transformPropertyAds(100561, [home]), thing];
  const rows = transformHomeAdItems(featuredAds({ 100556: [sent], 100561: [sent], 102977: [sent], 7: [sent] })!.items!);
  const cards = [...searchCards(ads), ...pagedCards(ads), ...Object.values(rows).flatMap(({ items }) => items)];
  expect(cards).toHaveLength(10);
  for (const part of cards.flatMap(drawn)) expect(['string', 'number', 'undefined']).toContain(typeof part);

  for (const { details = [] } of [transformCarDetailAd(car), transformPropertiesDetailAd(home)])
    for (const row of details) expect(['string', 'number', 'undefined']).toContain(typeof row.value);
});
