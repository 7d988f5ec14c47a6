import type { PropertyAd } from '@/services/records/properties';
import type { VehicleAd } from '@/services/records/vehicles';

const createTranslation = (en: string, ar: string) => ({ en, ar });
const owner = { id: 71, drupalUid: 5012, name: 'Mariam', username: 'mariam', mobile: '+974 3312 0044' };
const labels = [{ label: 'Featured', color: '#EE9500', translation: createTranslation('Featured', 'مميز') }];

const createCarAd = (adId: number): VehicleAd => ({
  adId,
  title: 'One owner, full service history',
  description: 'Bought new in Doha and serviced by the agency ever since. '.repeat(6),
  price: 84_000 + adId,
  milage: 61_200,
  vehicleMake: { makeId: 12, makeName: 'Toyota' },
  vehicleModel: { modelId: 140, modelName: 'Land Cruiser' },
  vehicleTrim: { trimId: 3, trimName: 'GXR' },
  year: { yearId: 1, yearName: '2024' },
  images: [1, 2, 3, 4, 5].map((n) => ({ image: { imageId: adId * 10 + n, uri: `qa/car-${adId}/${n}-front.jpg` } })),
  styleGenerated: 1_718_000_000,
  urls: [{ urlAlias: `/cars/${adId}` }],
  location: { locationName: 'Al Wakrah', mapLat: 25.17, mapLong: 51.6 },
  user: owner,
  publishDate: '2025-03-04T09:00:00Z',
  updatedAt: '2025-03-06T11:30:00Z',
  isPromoted: false,
  isFeatured: true,
  isFavorite: false,
  isBrandNew: false,
  labels,
  actions: [],
});

const createPropertyAd = (adId: number): PropertyAd => ({
  adId,
  title: 'Bright two-bedroom flat by the sea',
  description: 'Five minutes from the metro, with a balcony and parking. '.repeat(6),
  price: 7_500 + adId,
  priceFrequency: { id: 1, name: 'Per Month' },
  purpose: { id: 1, name: 'Rent' },
  category: { id: 1, name: 'Residential' },
  propertyType: { id: 1, name: 'Apartment' },
  location: {
    area: { id: 8, name: 'The Pearl' },
    city: { id: 1, name: 'Doha' },
    country: { id: 1, name: 'Qatar' },
    zone: { id: 66, name: '66' },
    geo: { lat: 25.37, lon: 51.55 },
  },
  user: owner,
  companyUser: { id: 71, agencyName: 'Seaside Homes' },
  images: [1, 2, 3, 4, 5].map((n) => ({ id: adId * 10 + n, uri: `qa/${adId}/${n}-room.jpg` })),
  styleGenerated: 1_718_000_000,
  urls: [{ urlAlias: `/homes/${adId}` }],
  features: [
    { id: 1, name: 'Balcony' },
    { id: 2, name: 'Pool' },
  ],
  publishedDate: '2025-03-04T09:00:00Z',
  modifiedDate: '2025-03-06T11:30:00Z',
  readyToMove: true,
  labels,
  actions: [],
});

const createThousand = <Ad>(createAd: (adId: number) => Ad) =>
  Array.from({ length: 1000 }, (_, index) => createAd(index + 1));

export const carAdsResponse = createThousand(createCarAd);
export const propertyAdsResponse = createThousand(createPropertyAd);
