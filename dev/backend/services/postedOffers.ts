import { getObjectProperty } from '@/utils/ValueHelpers';
import { getBranches, type Offer } from '../data/offers';
import { type ApiRequest, HttpError } from '../request';
import { toUploadKey } from './uploads';

/** Functions that read an offer which a merchant creates or edits. The app may send the same request again. */

/** Returns the values that a merchant can change after the offer is published. */
export const parseOfferForm = (request: ApiRequest) => ({
  title: request.requireText('title'),
  description: request.requireText('description'),
  startDate: request.requireText('startDate'),
  endDate: request.requireText('endDate'),
  termsAndConditions: request.text('termsAndConditions'),
  contactMobile: request.text('contactMobile'),
  contactWhatsapp: request.text('contactWhatsapp'),
  redemptionType: request.requireNumber('redemptionType'),
  redemptionLimit: request.number('redemptionLimit'),
});

export function parsePrices(request: ApiRequest) {
  const price = request.number('price') ?? 0;
  const discountPercentage = request.number('discountPercentage') ?? 0;
  return {
    isMultiItems: request.flag('isMultiItems') ?? false,
    price,
    voucherPrice: request.number('voucherPrice') ?? 0,
    discountPrice: Math.round((price * (100 - discountPercentage)) / 100),
    discountPercentage,
  };
}

/** Returns the offer's branches after the request has removed and added some. */
export function changeBranches(request: ApiRequest, { offerId, agency, offerBranches }: Offer) {
  const removedIds = request.numbers('removeBranchIds');
  const remainingBranches = offerBranches.filter(({ id }) => !removedIds.includes(id));
  const remainingIds = remainingBranches.map(({ branch }) => branch.id);
  const addedIds = request.numbers('branchIds').filter((id) => !remainingIds.includes(id));
  const addedBranches = getBranches(agency.agencyId, agency.agencyName).filter(({ id }) => addedIds.includes(id));
  const lastId = Math.max(offerId * 10, ...offerBranches.map(({ id }) => id));
  return [...remainingBranches, ...addedBranches.map((branch, index) => ({ id: lastId + index + 1, branch }))];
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
  const newImages = getImageList(request, 'images');
  const removedIds = request.numbers('removeImages');
  const remainingImages = images.filter(({ offerImageId }) => !removedIds.includes(offerImageId));
  const addedPaths = [...newImages, ...getImageList(request, 'addImages')]
    .map(({ uri }) => uri)
    .filter((path) => !remainingImages.some(({ uri }) => uri === path));
  // The server creates smaller versions of each picture.
  if (!addedPaths.every((path) => request.market.uploads.has(toUploadKey('rewards', path))))
    throw new HttpError(422, 'A picture was not uploaded.');

  const lastId = Math.max(offerId * 100, ...images.map(({ offerImageId }) => offerImageId));
  const addedImages = addedPaths.map((uri, index) => ({ offerImageId: lastId + index + 1, uri, styleGenerated: 1 }));
  const positions = [...newImages, ...getImageList(request, 'imageOrders')];
  const getPosition = ({ offerImageId, uri }: Offer['images'][number]) =>
    positions.find((position) => position.id === offerImageId || position.uri === uri)?.sortOrder ?? 0;
  return [...remainingImages, ...addedImages].sort((a, b) => getPosition(a) - getPosition(b));
}
