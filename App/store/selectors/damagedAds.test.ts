import { expect, test } from 'vitest';
import { transformPropertyAds } from '@/services/adapters/properties';
import { transformPropertiesDetailAd } from '@/services/adapters/propertyDetail';
import { transformCarAds, transformCarDetailAd } from '@/services/adapters/vehicles';
import type { AdCardRecord } from '@/services/records/adCards';
import { featuredAdsSchema } from '@/services/records/home';
import { listedMainSiteAdSchema } from '@/services/records/mainSiteAds';
import { propertyAdSchema } from '@/services/records/properties';
import { vehicleAdSchema } from '@/services/records/vehicles';
import { transformHomeAdItems } from '../home/rows';
import { toSearchCards, toSeeAllListCards } from './adCards';

const fieldNames = [
  'title price image_count images pictures cover_picture company_logo labels actions location user type category_id',
  'milage vehicleMake vehicleModel year styleGenerated urls carFeatures priceFrequency purpose category propertyType',
  'companyUser features nearByAmenities downPayment commission bedroom poster jobseeker_photo position employment_type',
].flatMap((names) => names.split(' '));

const invalidObject = {
  id: {},
  name: [],
  uri: {},
  url: {},
  label: {},
  translation: { en: {} },
  image: { uri: [] },
  carFeature: 1,
};

/** The values that a card displays as text. */
const getDisplayedValues = ({ title, price, location, poster, labels = [], pictures = [] }: AdCardRecord) => [
  ...[title, price, location, poster, ...pictures],
  ...labels.flatMap(({ label, color, translation }) => [label, color, translation?.en]),
];

test.each([null, 'x', 7, true, {}, [], [null], invalidObject, [invalidObject]])(
  "ads whose fields are all %j don't break cards and detail rows",
  (value) => {
    const invalidAd = { ...Object.fromEntries(fieldNames.map((name) => [name, value])), adId: 1, id: 1, offerId: 1 };
    const [car, home, classified] = [
      vehicleAdSchema(invalidAd)!,
      propertyAdSchema(invalidAd)!,
      listedMainSiteAdSchema(invalidAd)!,
    ];
    const ads = [...transformCarAds([car]), ...transformPropertyAds(100561, [home]), classified];
    const rows = transformHomeAdItems(
      featuredAdsSchema({ 100556: [invalidAd], 100561: [invalidAd], 102977: [invalidAd], 7: [invalidAd] })!.items!,
    );
    const cards = [
      ...toSearchCards(ads),
      ...toSeeAllListCards(ads),
      ...Object.values(rows).flatMap(({ items }) => items),
    ];
    expect(cards).toHaveLength(10);
    for (const displayedValue of cards.flatMap(getDisplayedValues))
      expect(['string', 'number', 'undefined']).toContain(typeof displayedValue);

    for (const { details = [] } of [transformCarDetailAd(car), transformPropertiesDetailAd(home)])
      for (const row of details) expect(['string', 'number', 'undefined']).toContain(typeof row.value);
  },
);
