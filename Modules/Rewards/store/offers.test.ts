import { expect, it } from 'vitest';
import { OfferType } from '../config/RewardsConstants';
import { getOfferPrice, transformOfferListing, transformOffersResponse } from './offers';

const images = [1, 2].map((number) => ({ offerImageId: number, uri: `qa/soup/${number}.jpg`, styleGenerated: 5 }));
const offer = {
  offerId: 70,
  title: 'Soup',
  user: { id: 5 },
  category: { id: 201, name: 'Food' },
  offerType: { id: OfferType.B1G1, name: 'Buy 1 Get 1' },
  price: 40,
  discountPercentage: 25,
  offerBranches: [{ id: 701, branch: { id: 31, name: 'Green Plate' } }],
  labels: [{ label: 'Featured' }],
  actions: [{ id: 1, name: 'Edit' }],
  images,
};
const MEDIA = 'http://localhost:4000/media/rewards/ad-images-output';

it('converts an offer to a card', () => {
  expect(transformOfferListing([offer])).toEqual([
    {
      id: 70,
      title: 'Soup',
      zelNextCategory: 'rewards',
      userId: 5,
      price: '40',
      price_visibility: '',
      discountPercentage: 25,
      categoryId: 102977,
      category: 'Zellora Rewards',
      subcategory_id: 201,
      subcategory: 'Food',
      offerType: offer.offerType,
      offerBranches: offer.offerBranches,
      labels: offer.labels,
      actions: offer.actions,
      pictures: [`${MEDIA}/qa%2Fsoup%2Fthumbnail%2F1_280x175.webp?cache_t=5`],
      pictureCount: 2,
      isFavorite: false,
    },
  ]);
});

it.each([
  ['the price after the discount', OfferType.DISCOUNT, '30'],
  ['the value of a voucher', OfferType.VOUCHER, '35'],
  ['the common price of a bundle', OfferType.BUNDLE, '40'],
])('shows %s', (_, id, priceText) => {
  const prices = { price: 40, voucherPrice: 35, discountPrice: 30, offerType: { id } };
  expect(getOfferPrice(prices)).toEqual({ priceText, priceVisibility: '' });
  expect(getOfferPrice({ ...prices, isMultiItems: true })).toEqual({
    priceText: '',
    priceVisibility: 'Multiple Items',
  });
});

it('adds the addresses of pictures, logo and web page to the details of an offer', () => {
  const agency = { agencyName: 'Green Plate', agencyLogoUri: 'qa/logo/1.png' };
  const details = transformOffersResponse({ ...offer, agency, urls: [{ urlAlias: '/offers/70' }] });
  expect(details).toMatchObject({
    ...offer,
    zelNextCategory: 'rewards',
    url: expect.stringMatching(/\/offers\/70$/),
    agency: { agencyName: 'Green Plate', agencyLogoUri: expect.stringMatching(/\/shared\/logos\/qa%2Flogo%2F1\.png$/) },
    images: [1, 2].map((id) => ({ id: `${id}`, url: `${MEDIA}/qa%2Fsoup%2Fthumbnail%2F${id}_600x375.webp?cache_t=5` })),
    originalImages: [1, 2].map((id) => ({ id: `${id}`, url: `${MEDIA}/qa%2Fsoup%2F${id}.webp?cache_t=5` })),
  });
});
