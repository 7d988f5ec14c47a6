import { MIN_OFFER_IMAGES, OfferType, RedemptionType } from '@rewards/config/RewardsConstants';
import { getObjectProperty } from '@/utils/ValueHelpers';
import { getBranches, type Offer } from '../data/offers';
import { type ApiRequest, HttpError } from '../request';
import { toUploadKey } from './uploads';

/** Functions that read an offer which a merchant creates or edits. They refuse incomplete and contradictory requests. */

function check(isValid: boolean, message: string) {
  if (!isValid) throw new HttpError(422, message);
}

/** Returns the values that a merchant can change after the offer is published. */
export function parseOfferForm(request: ApiRequest) {
  const form = {
    title: request.requireText('title'),
    description: request.requireText('description'),
    startDate: request.requireText('startDate'),
    endDate: request.requireText('endDate'),
    termsAndConditions: request.text('termsAndConditions'),
    contactMobile: request.requireText('contactMobile'),
    contactWhatsapp: request.requireText('contactWhatsapp'),
    redemptionType: request.requireNumber('redemptionType'),
    redemptionLimit: request.number('redemptionLimit'),
  };
  const isLimited = form.redemptionType === RedemptionType.LIMITED;
  check(form.startDate <= form.endDate, 'The offer ends before it starts.');
  check(isLimited === (form.redemptionLimit !== undefined), 'Only a limited offer has a limit per user.');
  return form;
}

const { DISCOUNT, B1G1, VOUCHER, BUNDLE } = OfferType;
const PRICE_FIELDS: Record<number, readonly string[]> = {
  [DISCOUNT]: ['price', 'discountPercentage'],
  [B1G1]: ['price'],
  [VOUCHER]: ['voucherPrice'],
  [BUNDLE]: ['price'],
};

/** Returns the price fields, which depend on the type of the offer. An offer for several items has no common price. */
export function parsePrices(request: ApiRequest) {
  const isMultiItems = request.flag('isMultiItems') ?? false;
  const expectedFields = PRICE_FIELDS[request.requireNumber('offerTypeId')] ?? [];
  for (const name of ['price', 'voucherPrice', 'discountPercentage']) {
    const isExpected = expectedFields.includes(name) && !(isMultiItems && name === 'price');
    check(isExpected === (request.number(name) !== undefined), `"${name}" does not fit the type of the offer.`);
  }
  const price = request.number('price') ?? 0;
  const discountPercentage = request.number('discountPercentage') ?? 0;
  return {
    isMultiItems,
    price,
    voucherPrice: request.number('voucherPrice') ?? 0,
    discountPrice: price * (1 - discountPercentage / 100),
    discountPercentage,
  };
}

/** Returns the offer's branches after the request has removed and added some. */
export function changeBranches(request: ApiRequest, { offerId, agency, offerBranches }: Offer) {
  const removedIds = request.numbers('removeBranchIds');
  const addedIds = request.numbers('branchIds');
  const currentIds = offerBranches.map(({ branch }) => branch.id);
  const addedBranches = getBranches(agency.agencyId, agency.agencyName).filter(({ id }) => addedIds.includes(id));
  const areRemovedKnown = removedIds.every((id) => offerBranches.some((link) => link.id === id));
  const areAddedNew = addedBranches.length === addedIds.length && !addedIds.some((id) => currentIds.includes(id));
  check(areRemovedKnown && areAddedNew, 'These branches can be neither added nor removed.');

  const lastId = Math.max(offerId * 10, ...offerBranches.map(({ id }) => id));
  const branches = [
    ...offerBranches.filter(({ id }) => !removedIds.includes(id)),
    ...addedBranches.map((branch, index) => ({ id: lastId + index + 1, branch })),
  ];
  check(branches.length > 0, 'An offer needs a branch.');
  return branches;
}

interface PostedImage {
  id?: number;
  uri: string;
  sortOrder: number;
}

/** Returns a list from the JSON body, or an empty list if there is none. */
const getImageList = ({ body }: ApiRequest, name: string) => {
  const value = getObjectProperty(body, name);
  return (Array.isArray(value) ? value : []) as readonly PostedImage[];
};

/**
 * Returns the offer's pictures after the request has removed and added some. A new offer only has the list `images`. The
 * changes of an existing one are in `addImages` and `removeImages`, and `imageOrders` has the positions of all pictures:
 * old ones are identified by their id, new ones by their storage path.
 */
export function changeImages(request: ApiRequest, { offerId, images }: Offer) {
  const addedFiles = [...getImageList(request, 'images'), ...getImageList(request, 'addImages')];
  const removedIds = request.numbers('removeImages');
  const lastId = Math.max(offerId * 100, ...images.map(({ offerImageId }) => offerImageId));
  const addedImages = addedFiles.map(({ uri, sortOrder }, index) => {
    check(request.market.uploads.has(toUploadKey('rewards', uri)), 'A picture was not uploaded.');
    return { offerImageId: lastId + index + 1, uri, styleGenerated: 1, sortOrder };
  });
  const remainingImages = images.filter(({ offerImageId }) => !removedIds.includes(offerImageId));

  const positions = [...getImageList(request, 'images'), ...getImageList(request, 'imageOrders')];
  positions.sort((a, b) => a.sortOrder - b.sortOrder);
  const sortedImages = positions.flatMap(({ id, uri, sortOrder }) =>
    id
      ? remainingImages.filter(({ offerImageId }) => offerImageId === id)
      : addedImages.filter((image) => image.uri === uri && image.sortOrder === sortOrder),
  );
  const isNumbered = positions.every(({ sortOrder }, index) => sortOrder === index + 1);
  const isComplete = sortedImages.length === remainingImages.length + addedImages.length;
  check(isNumbered && isComplete, 'The pictures and their positions do not agree.');
  check(sortedImages.length >= MIN_OFFER_IMAGES, `An offer needs ${MIN_OFFER_IMAGES} pictures.`);
  return sortedImages;
}
