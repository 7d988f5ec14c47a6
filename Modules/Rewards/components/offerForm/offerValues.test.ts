import { expect, it } from 'vitest';
import { FormModel } from '@/forms/FormModel';
import { toSelectedOptionsValue } from '@/forms/formSpec';
import { OfferType, RedemptionType, SubscriptionType } from '../../config/RewardsConstants';
import { transformOffersResponse } from '../../store/offers';
import { getRewardForms } from './getRewardForms';
import {
  createOfferPreview,
  getOfferContactDetails,
  getOfferFormValues,
  toOfferCreateBody,
  toOfferUpdateBody,
} from './offerValues';

const agency = { agencyId: 3, agencyName: 'Green Plate', contactMobile: '5550 0001', contactWhatsapp: '5550 0002' };
const offer = transformOffersResponse({
  offerId: 70,
  title: 'Soup',
  description: '<p>Hot</p>',
  termsAndConditions: '<p>Not on Fridays</p>',
  startDate: '2026-03-01T10:00:00Z',
  endDate: '2026-04-02T10:00:00Z',
  category: { id: 201, name: 'Food' },
  subCategory: { id: 211, name: 'Restaurants' },
  offerType: { id: OfferType.DISCOUNT, name: 'Discount' },
  redemptionType: RedemptionType.LIMITED,
  redemptionLimit: 3,
  isDorar: true,
  isMultiItems: true,
  discountPercentage: 25,
  contactMobile: '5550 0003',
  offerBranches: [
    { id: 701, branch: { id: 31, name: 'Green Plate', locationName: 'Najma' } },
    { id: 702, branch: { id: 32, name: 'Green Plate', locationName: 'West Bay' } },
  ],
  images: [11, 12].map((offerImageId) => ({ offerImageId, uri: `qa/soup/${offerImageId}.jpg` })),
  agency,
});

function createForm() {
  const { BASIC_INFO, SELLER_INFO } = getRewardForms();
  const fields = [...Object.values(BASIC_INFO), ...Object.values(SELLER_INFO)].flat();
  const form = new FormModel(fields, { path: [], isEditing: true, lockedFields: [], options: {} }, () => undefined);
  form.fill({ ...getOfferFormValues(offer), ...getOfferContactDetails(offer, agency) });
  return form;
}

const editableValues = {
  title: 'Soup',
  description: 'Hot',
  termsAndConditions: 'Not on Fridays',
  startDate: '2026-03-01',
  endDate: '2026-04-02',
  redemptionType: RedemptionType.LIMITED,
  redemptionLimit: 3,
  contactMobile: '55500003',
  contactWhatsapp: '55500002',
};
/** An offer of several items has no common price. */
const prices = { discountPercentage: 25, isMultiItems: true };

it('sends all values of a new offer', () => {
  const generatedPathImages = [{ uri: 'qa/70/1.jpg', sortOrder: 1 }];
  expect(toOfferCreateBody(createForm(), { generatedPathImages, imageOrders: [] })).toEqual({
    ...editableValues,
    ...prices,
    categoryId: 201,
    subCategoryId: 211,
    offerTypeId: OfferType.DISCOUNT,
    subscriptionTypeId: SubscriptionType.DORAR,
    branchIds: [31, 32],
    images: generatedPathImages,
  });
});

it('sends the added and removed pictures and branches of an edited offer', () => {
  const form = createForm();
  const uploads = {
    imageOrders: [
      { id: 11, uri: 'a', sortOrder: 1 },
      { id: 12, uri: 'b', sortOrder: 2 },
    ],
    generatedPathImages: [],
  };
  const unchanged = { addImages: [], branchIds: [], removeBranchIds: [] };
  const { imageOrders } = uploads;
  expect(toOfferUpdateBody(form, offer, uploads)).toEqual({
    ...editableValues,
    ...unchanged,
    offerId: 70,
    imageOrders,
  });

  form.change('branches', toSelectedOptionsValue([{ id: 32 }, { id: 33 }], true));
  form.change('images', [offer.images[1]!, { uri: 'file:///new.jpg' }]);
  const newOrders = [
    { id: 12, uri: 'b', sortOrder: 1 },
    { uri: 'qa/70/new.jpg', sortOrder: 2 },
  ];
  expect(toOfferUpdateBody(form, offer, { ...uploads, imageOrders: newOrders })).toEqual({
    ...editableValues,
    offerId: 70,
    addImages: [{ uri: 'qa/70/new.jpg', sortOrder: 2 }],
    removeImages: [11],
    imageOrders: newOrders,
    branchIds: [33],
    removeBranchIds: [701],
  });
});

it('shows the values of the form in the preview', () => {
  const form = createForm();
  form.change('images', [offer.images[1]!, { uri: 'file:///new.jpg' }]);
  form.change('branches', toSelectedOptionsValue([{ id: 33, value: 'Green Plate - The Pearl' }], true));
  const images = [
    expect.objectContaining({ id: '12', offerImageId: '12', url: offer.images[1]!.url }),
    expect.objectContaining({ id: '', url: 'file:///new.jpg' }),
  ];
  expect(createOfferPreview(form, undefined, offer.agency)).toEqual({
    ...editableValues,
    ...prices,
    offerId: 0,
    zelNextCategory: 'rewards',
    category: { id: 201, name: 'Food' },
    subCategory: { id: 211, name: 'Restaurants' },
    offerType: { id: OfferType.DISCOUNT, name: 'Discount' },
    isDorar: true,
    offerBranches: [{ id: 33, branch: { id: 33, name: 'Green Plate - The Pearl' } }],
    agency: offer.agency,
    images,
    originalImages: images,
    url: '',
    actions: [],
  });
  expect(createOfferPreview(form, offer, offer.agency)).toMatchObject({ offerId: 70, title: 'Soup', images });
});
