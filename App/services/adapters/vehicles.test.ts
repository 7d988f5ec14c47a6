import { expect, test } from 'vitest';
import type { VehicleAd } from '../records/vehicles';
import { transformCarAds, transformCarDetailAd } from './vehicles';

const picture = (n: number) => ({ image: { imageId: n, uri: `qa/car/${n}.jpg` } });

const car: VehicleAd & { bodyType: object } = {
  adId: 9,
  title: 'One owner',
  price: 0,
  milage: 45000,
  bodyType: { bodyTypeId: 4, bodyTypeName: 'SUV' },
  year: { yearId: 1, yearName: '2024' },
  vehicleMake: { makeId: 12, makeName: 'Toyota' },
  vehicleModel: { modelId: 7, modelName: 'Prado' },
  images: [1, 2, 3, 4, 5, 6, 7].map(picture),
  styleGenerated: 55,
  urls: [{ urlAlias: '/cars/9' }],
  isFavorite: false,
  warrantyExpireDate: '2026-03',
  carFeatures: [{ carFeature: { carFeatureId: 1, carFeatureName: 'Sunroof' } }],
};

test('a car in a list', () => {
  const [item] = transformCarAds([car], true);
  expect(item).toMatchObject({
    adId: 9,
    title: 'Toyota Prado 2024',
    price: 0,
    price_measure: 'QAR',
    zelNextCategory: 'vehicles',
    category_id: 100556,
    subcategory_id: 11234,
    subcategory: 'Cars',
    year: '2024',
    mileage: 45000,
    image_count: 7,
    labels: [],
  });
  expect(item?.images).toHaveLength(3);
  expect(item?.images[0]).toMatch('qa%2Fcar%2Fthumbnail%2F1_440x330.webp?cache_t=55');
});

test('car details: options become rows, make and model come first, and empty fields are left out', () => {
  const detail = transformCarDetailAd(car);
  expect(detail.details).toEqual([
    { id: 12, label: 'Make', field: 'vehicleMake', value: 'Toyota' },
    { id: 7, label: 'Model', field: 'vehicleModel', value: 'Prado' },
    { id: 1, label: 'Year', field: 'year', value: '2024' },
    { id: 'milage', label: 'Mileage', field: 'milage', value: '45000' },
    { id: 4, label: 'Body Type', field: 'bodyType', value: 'SUV' },
  ]);
  expect(detail).toMatchObject({
    customTitle: 'Toyota Prado 2024',
    isFavorite: false,
    warrantyExpireDate: '2026-03',
    featureArray: [{ id: 1, label: 'Car Features', value: 'Sunroof', field: 'car_features' }],
    relatedAds: [],
  });
  for (const urlAlias of ['/cars/9', 'cars/9'])
    expect(transformCarDetailAd({ ...car, urls: [{ urlAlias }] }).url).toMatch(/vehicles\/cars\/9$/);
  expect(detail.originalImages?.[1]).toMatchObject({ id: '2', weight: '2' });
  for (const gone of ['price', 'vehicleMake', 'carFeatures', 'urls']) expect(detail).not.toHaveProperty(gone);
});
