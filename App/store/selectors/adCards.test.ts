import { describe, expect, it } from 'vitest';
import { transformPropertyAds } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import type { AdCardRecord, ListedAd } from '@/services/records/adCards';
import {
  toFavouriteCards,
  toFeaturedCards,
  toMyAdCards,
  toRelatedCards,
  toSearchCards,
  toSeeAllListCards,
  toSellerCards,
} from './adCards';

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
  ["a picture of the user's own ad", toMyAdCards, { id: 10, images: ['a'] }, { pictures: ['a'], pictureCount: 1 }],
  [
    'one picture among the favourites',
    toFavouriteCards,
    { id: 10, pictures: ['a'] },
    { pictures: ['a'], pictureCount: 1 },
  ],
];

/** An ad with all fields that a card can show. */
const fullAd: ListedAd & AdCardRecord = {
  id: 21,
  type: 'job',
  category_id: 7213,
  subcategory_id: 7214,
  title: 'Cook',
  price: 4000,
  price_visibility: 'Ask',
  price_measure: 'QAR / Month',
  employment_type: 'Full time',
  unpublished: true,
  labels: [{ label: 'Sold' }],
  actions: [{ id: 1 }],
  favorite: true,
  cover_picture: 'cover.jpg',
  pictures: ['1.jpg', '2.jpg'],
  image_count: 7,
  duvazo_shop_url: 'shop.example',
  position: 'Head cook',
  years_of_experience: '3 years',
  year: '2019',
  km: 500,
  readyToMove: true,
  location: 'Al Sadd',
  user_id: 1001,
  publishDate: '2026-01-02',
  userSubscriptionId: 31,
  subscriptionTypeId: 32,
  propertyTypeId: 33,
  propertyCategoryId: 3,
};

const commonFields = {
  id: 21,
  zelNextCategory: '',
  categoryId: 7213,
  propertyCategoryId: 3,
  title: 'Cook',
  type: 'job',
  price: 4000,
  price_visibility: 'Ask',
  price_measure: 'QAR / Month',
  employment_type: 'Full time',
  unpublished: true,
  labels: [{ label: 'Sold' }],
  actions: [],
};
const [cover, shop] = [{ pictures: ['cover.jpg'], pictureCount: 7 }, { duvazo_shop_url: 'shop.example' }];
const details = {
  ...shop,
  isFavorite: true,
  pictures: ['1.jpg', '2.jpg'],
  position: 'Head cook',
  years_of_experience: '3 years',
  year: '2019',
  km: 500,
  location: 'Al Sadd',
};

describe('ad cards', () => {
  it.each<[string, Cards, AdCardRecord]>([
    ['search results', toSearchCards, { ...details, pictureCount: 7, readyToMove: true, poster: 'Mariam' }],
    ['related ads', toRelatedCards, { ...cover, ...shop, isFavorite: true, actions: [{ id: 1 }] }],
    ['featured ads', (ads) => toFeaturedCards(ads, 7213), { ...cover, ...shop, isFavorite: true }],
    ["the user's own ads", toMyAdCards, cover],
    ["a seller's ads", toSellerCards, { ...cover, ...shop }],
    [
      'favourites',
      toFavouriteCards,
      { ...cover, ...shop, pictureCount: 2, isFavorite: true, position: 'Head cook', location: 'Al Sadd' },
    ],
    [
      'a full list',
      toSeeAllListCards,
      {
        ...details,
        pictureCount: 2,
        isDraft: false,
        publishedDate: '2026-01-02',
        user_id: 1001,
        userSubscriptionId: 31,
        subscriptionTypeId: 32,
        propertyTypeId: 33,
        subcategory_id: 7214,
        poster: 'Mariam',
        actions: [{ id: 1 }],
      },
    ],
  ])('in %s have all details', (_, toCards, extraFields) => {
    expect(toCards([{ ...fullAd, poster: 'Mariam' }])).toEqual([{ ...commonFields, ...extraFields }]);
  });

  it.each(cases)('shows %s', (_, cards, ad, expected) => {
    expect(cards(ad ? [ad] : [])).toEqual([expect.objectContaining(expected)]);
  });
});
