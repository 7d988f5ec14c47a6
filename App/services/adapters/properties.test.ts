import { expect, test } from 'vitest';
import type { PropertyAd, PropertyLocations } from '../records/properties';
import { transformPropertyAds, transformPropertyFavoriteAd } from './properties';
import { transformPropertiesDetailAd } from './propertyDetail';
import { cleanPropertiesFilterOptions, parseLocationParams } from './propertyOptions';
import { getPropertiesPromotePackage, getPropertiesPublishPackage } from './propertyPackages';

const location = {
  area: { id: 8, name: 'The Pearl' },
  city: { id: 1, name: 'Doha' },
  country: { id: 1, name: 'Qatar' },
  zone: { id: 66, name: '66' },
};

const property: PropertyAd & { bedroom: object; parking: object } = {
  adId: 901,
  title: 'Flat',
  price: 7500,
  hasInternet: true,
  parking: { id: 1, name: '1' },
  bedroom: { id: 2, name: '2' },
  priceFrequency: { name: 'Per Month' },
  purpose: { id: 1, name: 'Rent' },
  category: { id: 2, name: 'Commercial' },
  propertyType: { id: 11, name: 'Office' },
  location: { ...location, geo: { lat: 25.3, lon: 51.5 } },
  user: { id: 71, username: 'mariam' },
  images: [{ id: 5, uri: 'qa/901/1.jpg' }],
  styleGenerated: 55,
  downPayment: { id: 1, name: 'Cash' },
  downpaymentValue: '50000',
  nearByAmenities: [
    { type: 'school', displayName: 'A' },
    { type: 'hospital', displayName: 'B' },
    { type: 'school', displayName: 'C' },
  ],
};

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

test('a favourite property gets its category, and a foreign country is part of its location', () => {
  const abroad = {
    ...property,
    location: { city: location.city, country: { name: 'Oman' } },
  };
  const [item] = transformPropertyFavoriteAd([abroad]);
  expect(item).toMatchObject({ categoryId: 102976, image_count: 1, location: 'Doha, Oman' });
  expect(item?.images[0]).toMatch(/901%2Fthumbnail%2F1_160x120.webp$/);
});

test('the details of a property', () => {
  const detail = transformPropertiesDetailAd(property, 100561, 2);
  expect(detail.details).toEqual([
    { label: 'Property Bedroom', field: 'bedroom', value: '2' },
    { label: 'Parking', field: 'parking', value: '1' },
    { label: 'Internet', field: 'hasInternet', value: 'Included' },
    { label: 'Down payment', field: 'downpayment', value: '50,000 QAR' },
  ]);
  expect(detail).toMatchObject({
    category_id: 102976,
    propertyCategoryId: 2,
    location: 'The Pearl, Doha',
    map_location: 'POINT (51.5 25.3)',
    images: [{ id: 'IMAGE_ID_0', weight: '1' }],
    amenitiesData: [
      { amenityType: 'school', amenityNames: ['- A', '- C'] },
      { amenityType: 'hospital', amenityNames: ['- B'] },
    ],
  });
  expect(transformPropertiesDetailAd({ ...property, hasKahramaa: null }).details).toContainEqual({
    label: 'Kahramaa',
    field: 'hasKahramaa',
    value: '',
  });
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
  expect(cleanPropertiesFilterOptions(options, abroad, true, false)).toMatchObject({
    fittings: options.fitting,
    feature: [{ id: 2, name: 'Pool' }],
    country: [country],
    city: {
      9: [
        { id: 2, name: 'Muscat' },
        { id: 3, name: 'Sohar' },
      ],
    },
    kahramaa: [{ name: 'Excluded' }, { name: 'Included' }],
    // The response has no such list.
    priceFrequency: [],
  });
  const searched = cleanPropertiesFilterOptions(options, abroad, true, true);
  expect(searched).toMatchObject({ fitting: options.fitting, location: [{ name: 'Muscat (Oman)' }, {}] });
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
