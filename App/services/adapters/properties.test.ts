import { expect, test } from 'vitest';
import type { PropertyAd, PropertyLocations } from '../records/properties';
import { transformPropertyAds, transformPropertyFavoriteAd } from './properties';
import { transformPropertiesDetailAd } from './propertyDetail';
import { transformPropertiesPreviewDetail } from './propertyEdit';
import { cleanPropertiesFilterOptions, parseLocationParams } from './propertyOptions';
import { getPropertiesPromotePackage, getPropertiesPublishPackage } from './propertyPackages';

const location = {
  area: { id: 8, name: 'The Pearl' },
  city: { id: 1, name: 'Doha' },
  country: { id: 1, name: 'Qatar' },
  zone: { id: 66, name: '66' },
};

/** The members that lists and the detail screen get unchanged. */
const sharedMembers = {
  adId: 901,
  title: 'Flat',
  price: 7500,
  subscriptionTypeId: 4,
  userSubscriptionId: 5,
  readyToMove: true,
  labels: [{ label: 'Promoted' }],
  actions: [{ id: 2, name: 'Edit' }],
};
const detailMembers = {
  ...sharedMembers,
  purpose: { id: 1, name: 'Rent' },
  contactMobile: '+97455501234',
  publishedDate: '2026-01-02',
  urls: [{ urlAlias: '/flats/901' }],
};
const property: PropertyAd = {
  ...detailMembers,
  description: 'Near the metro',
  modifiedDate: '2026-02-03',
  contactWhatsapp: '+97455505678',
  hasInternet: true,
  parking: { id: 1, name: '1' },
  bathroom: { id: 6, name: '3' },
  bedroom: { id: 2, name: '2' },
  priceFrequency: { name: 'Per Month' },
  category: { id: 2, name: 'Commercial' },
  propertyType: { id: 11, name: 'Office' },
  location: { ...location, geo: { lat: 25.3, lon: 51.5 } },
  street: 340,
  building: 12,
  user: { id: 71, username: 'mariam' },
  images: ['a', 'b', 'c', 'd'].map((name, index) => ({ id: 5 + index, uri: `qa/901/${name}.jpg` })),
  styleGenerated: 55,
  features: [{ id: 3, name: 'Pool' }],
  downPayment: { id: 1, name: 'Cash' },
  downpaymentValue: '50000',
  commission: { id: 2, name: 'Percentage' },
  commissionValue: 2,
  nearByAmenities: [
    { type: 'school', displayName: 'A' },
    { type: 'hospital', displayName: 'B' },
    { type: 'school', displayName: 'C' },
    { type: 'school' },
  ],
};
const category = { category: 'Commercial Properties', subcategory: 'Office' };
const MEDIA = 'http://localhost:4000/media/properties/ad-images-output/qa%2F901%2F';

test.each([
  ['Per Month', { price_measure: 'QAR / Month', price_visibility: undefined }, 'QAR / Month'],
  ['Yearly', { price_measure: 'QAR Yearly', price_visibility: 'Yearly' }, 'Yearly'],
  ['', { price_measure: 'QAR', price_visibility: undefined }, 'QAR'],
])('price texts for the period "%s"', (name, listed, detailed) => {
  const ad = { ...property, priceFrequency: { name } };
  expect(transformPropertyAds(102976, [ad])[0]).toMatchObject(listed);
  expect(transformPropertiesDetailAd(ad).price_measure).toBe(detailed);
});

test.each([
  [{ companyUser: { id: 71, agencyName: 'Seaside Homes', name: 'Company' } }, 'Seaside Homes'],
  [{ companyUser: { id: 71, name: 'Company' } }, 'Company'],
  [{ companyUser: { id: 5, agencyName: 'Seaside Homes' } }, 'mariam'],
  [{}, 'mariam'],
])('an ad with %j shows the seller %s', (company, name) => {
  expect(transformPropertyAds(102976, [{ ...property, ...company }])[0]?.user?.name).toBe(name);
  expect(transformPropertiesDetailAd({ ...property, ...company }).user?.name).toBe(name);
});

test('a property in a list, and among the favourites', () => {
  const [item] = transformPropertyAds(102976, [property]);
  expect(item).toEqual({
    ...sharedMembers,
    ...category,
    categoryId: 102976,
    propertyCategoryId: 2,
    propertyTypeId: 11,
    price_measure: 'QAR / Month',
    zelNextCategory: 'properties',
    user: { id: 71, name: 'mariam' },
    isFavorite: false,
    publishDate: '2026-01-02',
    location: 'The Pearl, Doha',
    image_count: 4,
    images: ['a', 'b', 'c', 'd'].map((name) => `${MEDIA}thumbnail%2F${name}_160x120.webp?cache_t=55`),
  });
  const [cardWithThreePictures] = transformPropertyAds(102976, [property], true);
  expect(cardWithThreePictures).toEqual({ ...item, images: item?.images.slice(0, 3) });

  // The response for the favourites doesn't say when the picture sizes were generated.
  const [favourite] = transformPropertyFavoriteAd([property]);
  const images = item?.images.map((url) => url.replace('?cache_t=55', ''));
  expect(favourite).toEqual({ ...item, propertyTypeId: undefined, images });

  expect(transformPropertyAds(102976)).toEqual([]);
});

test('the location of a foreign property contains its country', () => {
  const abroad = { ...property, location: { city: location.city, country: { name: 'Oman' } } };
  expect(transformPropertyAds(102976, [abroad])[0]?.location).toBe('Doha, Oman');
  expect(transformPropertiesDetailAd(abroad).location).toBe('Doha, Oman');
});

test('the details of a property', () => {
  const getPictures = (getFile: (name: string) => string) =>
    ['a', 'b', 'c', 'd'].map((name, index) => ({
      url: `${MEDIA}${getFile(name)}.webp?cache_t=55`,
      id: `IMAGE_ID_${index}`,
      weight: String(index + 1),
    }));
  expect(transformPropertiesDetailAd(property, 100561, 2)).toEqual({
    ...detailMembers,
    ...category,
    category_id: 102976,
    propertyCategoryId: 2,
    propertyTypeId: 11,
    body: 'Near the metro',
    contactWhatsapp: '+97455505678',
    isFavorite: false,
    price_measure: 'QAR / Month',
    zelNextCategory: 'properties',
    isZelNext: true,
    user: { id: 71, username: 'mariam', name: 'mariam' },
    url: expect.stringMatching(/\/properties\/flats\/901$/),
    map_location: 'POINT (51.5 25.3)',
    location: 'The Pearl, Doha',
    country: 'Qatar',
    city: 'Doha',
    zone: '66',
    street: '340',
    building: '12',
    updatedAt: '2026-02-03',
    images: getPictures((name) => `thumbnail%2F${name}_640x400`),
    originalImages: getPictures((name) => name),
    details: [
      { label: 'Property Bedroom', field: 'bedroom', value: '2' },
      { label: 'Property Bathroom', field: 'bathroom', value: '3' },
      { label: 'Parking', field: 'parking', value: '1' },
      { label: 'Commission', field: 'commission', value: '2 %' },
      { label: 'Internet', field: 'hasInternet', value: 'Included' },
      { label: 'Down payment', field: 'downpayment', value: '50,000 QAR' },
    ],
    featureArray: [{ id: 'Pool', value: 'Pool' }],
    amenitiesData: [
      { amenityType: 'school', amenityNames: ['- A', '- C'] },
      { amenityType: 'hospital', amenityNames: ['- B'] },
    ],
    relatedAds: [],
  });
  expect(transformPropertiesDetailAd({ ...property, hasKahramaa: null }).details).toContainEqual({
    label: 'Kahramaa',
    field: 'hasKahramaa',
    value: '',
  });
});

test("buyers reach an agency at its own WhatsApp number instead of the agent's", () => {
  const agencyAd = { ...property, companyUser: { id: 72 }, companyUserId: 73, whatsAppBusiness: '+97455509999' };
  expect(transformPropertiesDetailAd(agencyAd)).toMatchObject({
    companyUserId: 72,
    contactWhatsapp: '+97455509999',
  });
});

test('the edit form of a property gets its categories and its pictures in full size', () => {
  expect(transformPropertiesPreviewDetail(property)).toEqual({
    ...property,
    zelNextCategory: 'properties',
    categoryId: 102976,
    subcategoryId: [2, 11],
    subcategoryName: ['Rent', 'Office'],
    originalImages: ['a', 'b', 'c', 'd'].map((name, index) => ({
      url: `${MEDIA}${name}.webp?cache_t=55`,
      id: 5 + index,
    })),
  });
  for (const member of ['purpose', 'category', 'propertyType'])
    expect(() => transformPropertiesPreviewDetail({ ...property, [member]: undefined })).toThrow();
});

test('property options of the filters and of the form', () => {
  const options = {
    fitting: [{ id: 1, name: 'Fitted' }],
    feature: [{ id: 2, name: 'Pool', translation: { en: 'Pool' } }],
  };
  const country = { id: 9, name: 'Oman' };
  const abroad: PropertyLocations = [
    { id: 2, name: 'Muscat', country: country },
    { id: 3, name: 'Sohar', country: country },
    { id: 4, name: 'Nowhere' },
  ];
  const cleanedOptions = {
    feature: [{ id: 2, name: 'Pool' }],
    kahramaa: [expect.objectContaining({ name: 'Excluded' }), expect.objectContaining({ name: 'Included' })],
    internet: [expect.objectContaining({ name: 'Excluded' }), expect.objectContaining({ name: 'Included' })],
    // The response has no such list.
    priceFrequency: [],
  };
  expect(cleanPropertiesFilterOptions(options, abroad, true, false)).toEqual({
    ...cleanedOptions,
    fittings: options.fitting,
    country: [country],
    city: {
      9: [
        { id: 2, name: 'Muscat' },
        { id: 3, name: 'Sohar' },
      ],
    },
  });
  expect(cleanPropertiesFilterOptions(options, abroad, true, true)).toEqual({
    ...cleanedOptions,
    fitting: options.fitting,
    location: [
      { id: '{"cityId":2,"countryId":9}', name: 'Muscat (Oman)' },
      { id: '{"cityId":3,"countryId":9}', name: 'Sohar (Oman)' },
    ],
  });
  const atHome = [{ id: 8, name: 'The Pearl', city: { id: 1, name: 'Doha' }, zones: [{ id: 66 }] }];
  expect(cleanPropertiesFilterOptions({}, atHome, false, true).location).toEqual([
    { id: '{"areaId":8,"cityId":1}', name: 'The Pearl (Doha)' },
  ]);
  expect(cleanPropertiesFilterOptions({}, atHome, false, false).location).toEqual([
    { id: '{"areaId":8,"cityId":1,"zoneId":66}', name: '66 The Pearl (Doha)' },
  ]);
  expect(() => cleanPropertiesFilterOptions(options, undefined, false, true)).toThrow('Incorrect Location data');
  expect(parseLocationParams('cityId', ['{"areaId":3,"cityId":1}', '{"cityId":2,"countryId":9}'])).toEqual([1, 2]);
  expect(parseLocationParams('areaId')).toEqual([]);
});

const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();

test.each([
  [hoursAgo(23), ['400', '700', '1000']],
  [hoursAgo(30), ['400', '700']],
  [hoursAgo(16 * 24 + 1), ['400', '700']],
  [hoursAgo(17 * 24 + 1), ['400']],
  [hoursAgo(24 * 24 + 1), []],
  ['soon', []],
  [undefined, ['400', '700', '1000']],
])('an ad published at %s can be promoted for %j', (published, prices) => {
  expect(getPropertiesPromotePackage('1', published).map(({ price }) => price)).toEqual(prices);
});

test('a shared rental costs less, whether its type comes as a number or as text', () => {
  for (const shared of [4, '4']) {
    expect(getPropertiesPromotePackage(shared).map(({ price }) => price)).toEqual(['200', '300', '500']);
    expect(getPropertiesPublishPackage(shared)[0]?.price).toBe('29');
  }
});
