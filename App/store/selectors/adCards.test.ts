import { describe, expect, it } from 'vitest';
import { transformPropertyAds } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import type { AdCardRecord, ListedAd } from '@/services/records/adCards';
import { toFavouriteCards, toFeaturedCards, toSearchCards, toSeeAllListCards } from './adCards';

const [car] = transformCarAds([
  {
    adId: 3,
    vehicleMake: { makeName: 'Toyota' },
    milage: 61_200,
    location: { locationName: 'Al Wakrah' },
    isFavorite: true,
  },
]);
const [home] = transformPropertyAds(100561, [
  {
    adId: 4,
    title: 'Flat',
    propertyType: { id: 9, name: 'Apartment' },
    category: { id: 2, name: 'Residential' },
    location: { area: { id: 8, name: 'The Pearl' } },
    images: [{ id: 1, uri: 'qa/4/room.jpg' }],
    readyToMove: true,
  },
]);
const sofa = { id: 5, category_id: 7213, title: 'Sofa', favorite: false, isFavorite: true, unpublished: true };
const seeker = { id: 6, type: 'jobseeker', jobseeker_photo: { url: 'face.jpg' }, jobseeker_location: 'Doha' };

type Cards = (ads: readonly ListedAd[]) => AdCardRecord[];
const cases: [string, Cards, ListedAd | undefined, AdCardRecord][] = [
  [
    'a car',
    toSearchCards,
    car,
    {
      id: 3,
      zelNextCategory: 'vehicles',
      categoryId: 100556,
      km: 61_200,
      location: 'Al Wakrah',
      isFavorite: true,
      pictures: [''],
    },
  ],
  [
    'a property',
    toSearchCards,
    home,
    {
      id: 4,
      zelNextCategory: 'properties',
      categoryId: 100561,
      propertyCategoryId: 2,
      pictureCount: 1,
      readyToMove: true,
    },
  ],
  [
    'a property in a full list',
    toSeeAllListCards,
    home,
    { subcategory_id: 9, propertyTypeId: 9, isDraft: false, location: expect.stringContaining('The Pearl') },
  ],
  [
    'a classified ad',
    toSearchCards,
    sofa,
    {
      id: 5,
      zelNextCategory: '',
      categoryId: 7213,
      isFavorite: false,
      unpublished: true,
      labels: [],
      actions: [],
      poster: '',
    },
  ],
  ['a classified ad in a full list', toSeeAllListCards, sofa, { isFavorite: true }],
  ['a featured ad without a category', (ads) => toFeaturedCards(ads, 100566), { id: 7 }, { categoryId: 100566 }],
  ['a job seeker', toFavouriteCards, seeker, { pictures: ['face.jpg'], location: 'Doha' }],
  [
    'a draft',
    toSeeAllListCards,
    { id: 8, type: 'drafts', actions: [{ id: 1 }] },
    { isDraft: true, actions: [{ id: 1 }] },
  ],
  ['three pictures', toSearchCards, { id: 9, pictures: ['a', 'b', 'c'] }, { pictures: ['a', 'b', 'c'] }],
  [
    'one picture among the favourites',
    toFavouriteCards,
    { id: 10, pictures: ['a'] },
    { pictures: ['a'], pictureCount: 1 },
  ],
];

describe('ad cards', () => {
  it.each(cases)('shows %s', (_, cards, ad, expected) => {
    expect(cards(ad ? [ad] : [])).toEqual([expect.objectContaining(expected)]);
  });
});
