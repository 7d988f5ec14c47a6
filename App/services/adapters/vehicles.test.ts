import { expect, test } from 'vitest';
import type { VehicleAd } from '../records/vehicles';
import { transformCarAds, transformCarDetailAd } from './vehicles';

const picture = (n: number) => ({ image: { imageId: n, uri: `qa/car/${n}.jpg` } });
const MEDIA = 'http://localhost:4000/media/vehicles/ad-images-output';

/** The members that lists and the detail screen get unchanged. */
const sharedMembers = {
  adId: 9,
  price: 95000,
  isFavorite: true,
  isPromoted: true,
  isFeatured: false,
  isBrandNew: true,
  user: { id: 5, name: 'Noor' },
  location: { locationName: 'Al Sadd' },
  publishDate: '2026-01-02',
  updatedAt: '2026-02-03',
  labels: [{ label: 'Promoted' }],
  actions: [{ id: 2, name: 'Edit' }],
};
const detailMembers = {
  ...sharedMembers,
  title: 'One owner',
  description: 'Hardly used',
  styleGenerated: 55,
  warrantyExpireDate: '2026-03',
};
const car: VehicleAd & Record<'bodyType' | 'imported' | 'color' | 'door', unknown> = {
  ...detailMembers,
  milage: 45000,
  bodyType: { bodyTypeId: 4, bodyTypeName: 'SUV' },
  imported: true,
  color: null,
  door: '',
  year: { yearId: 1, yearName: '2024' },
  vehicleTrim: { trimId: 3, trimName: 'GXR' },
  vehicleModel: { modelId: 7, modelName: 'Prado' },
  vehicleMake: { makeId: 12, makeName: 'Toyota' },
  images: [11, 12, 13, 14].map(picture),
  urls: [{ urlAlias: '/cars/9' }],
  carFeatures: [{ carFeature: { carFeatureId: 1, carFeatureName: 'Sunroof' } }],
};

const carCategory = { category_id: 100556, category: 'Vehicles', subcategory_id: 11234, subcategory: 'Cars' };

test('a car in a list', () => {
  const [item] = transformCarAds([car]);
  expect(item).toEqual({
    ...sharedMembers,
    ...carCategory,
    title: 'Toyota Prado GXR 2024',
    price_measure: 'QAR',
    zelNextCategory: 'vehicles',
    year: '2024',
    mileage: 45000,
    image_count: 4,
    images: [11, 12, 13, 14].map((n) => `${MEDIA}/qa%2Fcar%2Fthumbnail%2F${n}_440x330.webp?cache_t=55`),
  });
  const [cardWithThreePictures] = transformCarAds([car], true);
  expect(cardWithThreePictures).toEqual({ ...item, images: item?.images.slice(0, 3) });
});

test('car details: options become rows, make and model come first, and empty fields are left out', () => {
  expect(transformCarDetailAd(car)).toEqual({
    ...detailMembers,
    ...carCategory,
    customTitle: 'Toyota Prado GXR 2024',
    price_measure: 'QAR',
    zelNextCategory: 'vehicles',
    isZelNext: true,
    url: expect.stringMatching(/\/vehicles\/cars\/9$/),
    images: [11, 12, 13, 14].map((n, index) => ({
      url: `${MEDIA}/qa%2Fcar%2Fthumbnail%2F${n}_440x330.webp?cache_t=55`,
      id: String(n),
      weight: String(index + 1),
    })),
    originalImages: [11, 12, 13, 14].map((n, index) => ({
      url: `${MEDIA}/qa%2Fcar%2F${n}.webp?cache_t=55`,
      id: String(n),
      weight: String(index + 1),
    })),
    details: [
      { id: 12, label: 'Make', field: 'vehicleMake', value: 'Toyota' },
      { id: 7, label: 'Model', field: 'vehicleModel', value: 'Prado' },
      { id: 3, label: 'Trim', field: 'vehicleTrim', value: 'GXR' },
      { id: 1, label: 'Year', field: 'year', value: '2024' },
      { id: 'milage', label: 'Mileage', field: 'milage', value: '45000' },
      { id: 4, label: 'Body Type', field: 'bodyType', value: 'SUV' },
      // A boolean field consists only of its label.
      { id: 'imported', label: 'Imported', field: 'imported' },
    ],
    featureArray: [{ id: 1, label: 'Car Features', value: 'Sunroof', field: 'car_features' }],
    relatedAds: [],
  });
  expect(transformCarDetailAd({ ...car, urls: [{ urlAlias: 'cars/9' }] }).url).toMatch(/vehicles\/cars\/9$/);
});

test('a car with little data', () => {
  const emptyCar = { adId: 9, price: 0 };
  expect(transformCarAds()).toEqual([]);
  expect(transformCarAds([emptyCar])[0]).toMatchObject({ title: '', price: 0, labels: [], actions: [], images: [] });
  const detail = transformCarDetailAd(emptyCar);
  expect(detail).toMatchObject({ labels: [], actions: [], details: [], featureArray: [] });
  expect(detail).not.toHaveProperty('price');
});
