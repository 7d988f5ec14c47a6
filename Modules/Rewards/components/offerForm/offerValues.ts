import { ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import type { FormModel } from '@/forms/FormModel';
import {
  type DateRange,
  type FormValues,
  getDateRange,
  getFiles,
  getSelectedId,
  getSelectedOptions,
  toSelectedOptionsValue,
} from '@/forms/formSpec';
import type { FormFile, MediaUploadPlan } from '@/services/records/posting';
import type { Id } from '@/services/records/schema';
import { commaSeparatedString, removeHtmlTags, removeSpaces } from '@/services/sharedHelpers';
import { OfferType, REDEMPTION_TYPES, RedemptionType, SubscriptionType } from '../../config/RewardsConstants';
import type { OfferCreateBody, OfferUpdateBody } from '../../store/offerQueries';
import type { OfferDetailRecord } from '../../store/records';
import { formatBranchName } from '../../utils/formatBranchName';

function toSingleSelection({ id, name }: { id?: Id; name?: string } = {}) {
  return id ? toSelectedOptionsValue([{ id, value: name }]) : undefined;
}
const formatAmount = (value?: number) => (value ? commaSeparatedString(String(value)) : undefined);
const toIsoDay = (date = '') => date.slice(0, 10);

export function getOfferFormValues(offer: OfferDetailRecord): FormValues {
  const { redemptionType, redemptionLimit, discountPercentage, offerBranches = [] } = offer;
  const period: DateRange = [toIsoDay(offer.startDate), toIsoDay(offer.endDate)];
  const branches = offerBranches.map((link) => ({ id: link.branch?.id ?? '', value: formatBranchName(link) }));
  return {
    // Whether the offer belongs to the plan "Dorar", with which the merchant pays for each offer.
    isDorar: offer.isDorar ?? false,
    category: toSingleSelection(offer.category),
    subCategory: toSingleSelection(offer.subCategory),
    offerType: toSingleSelection(offer.offerType),
    redemption: toSingleSelection(REDEMPTION_TYPES.find(({ id }) => id === redemptionType)),
    redemptionLimit: redemptionType === RedemptionType.LIMITED ? String(redemptionLimit ?? '') : undefined,
    isMultiItems: offer.isMultiItems ?? false,
    voucherPrice: formatAmount(offer.voucherPrice),
    price: formatAmount(offer.price),
    discountPercentage: discountPercentage === undefined ? undefined : String(discountPercentage),
    startEndDate: period.every(Boolean) ? period : undefined,
    title: offer.title,
    description: removeHtmlTags(offer.description),
    termsAndConditions: removeHtmlTags(offer.termsAndConditions),
    branches: toSelectedOptionsValue(branches),
    images: offer.images,
  };
}

type PhoneNumbers = { contactMobile?: string; contactWhatsapp?: string };

export const getOfferContactDetails = (offer: PhoneNumbers = {}, agency: PhoneNumbers = {}) => ({
  contactMobile: removeSpaces(offer.contactMobile || agency.contactMobile || ''),
  contactWhatsapp: removeSpaces(offer.contactWhatsapp || agency.contactWhatsapp || ''),
});

/** Returns functions that read the form's values in the types that the API needs. */
function createOfferFormReader(form: FormModel) {
  const { values } = form.state;
  const text = (name: string) => form.text(name);
  return {
    text,
    number: (name: string) => (text(name) ? Number(text(name)) : undefined),
    id: (name: string) => Number(getSelectedId(values[name]) ?? 0),
    ids: (name: string) => getSelectedOptions(values[name]).map(({ id }) => Number(id)),
    flag: (name: string) => values[name] === true,
    files: (name: string): readonly FormFile[] => getFiles(values[name]),
    range: (name: string) => getDateRange(values[name]) ?? ['', ''],
  };
}

/** Returns the values of the fields that can still be changed after the offer is published. */
function getEditableValues(form: FormModel) {
  const { text, id, number, range } = createOfferFormReader(form);
  const [startDate, endDate] = range('startEndDate');
  const redemptionType = id('redemption');
  return {
    title: text('title'),
    description: text('description'),
    startDate,
    endDate,
    redemptionLimit: redemptionType === RedemptionType.UNLIMITED ? undefined : number('redemptionLimit'),
    redemptionType,
    contactMobile: text('contactMobile'),
    contactWhatsapp: text('contactWhatsapp'),
    termsAndConditions: text('termsAndConditions'),
  };
}

type UploadedPictures = Required<Pick<MediaUploadPlan, 'imageOrders' | 'generatedPathImages'>>;

export function toOfferCreateBody(form: FormModel, { generatedPathImages }: UploadedPictures): OfferCreateBody {
  const { id, ids, number, flag } = createOfferFormReader(form);
  return {
    ...getEditableValues(form),
    categoryId: id('category'),
    subCategoryId: id('subCategory'),
    discountPercentage: number('discountPercentage'),
    images: generatedPathImages.map(({ uri, sortOrder = 0 }) => ({ uri, sortOrder })),
    branchIds: ids('branches'),
    price: number('price'),
    voucherPrice: number('voucherPrice'),
    offerTypeId: id('offerType'),
    isMultiItems: flag('isMultiItems'),
    subscriptionTypeId: flag('isDorar') ? SubscriptionType.DORAR : SubscriptionType.REGULAR,
  };
}

/**
 * Converts the form of an existing offer to a request. Pictures and branches are sent as changes: what was added, and
 * what was removed. Added branches are identified by their own id, removed ones by that of their link to the offer.
 */
export function toOfferUpdateBody(
  form: FormModel,
  offer: OfferDetailRecord,
  { imageOrders }: UploadedPictures,
): OfferUpdateBody {
  const { ids, files } = createOfferFormReader(form);
  const selectedBranchIds = ids('branches');
  const remainingImageIds = files('images').map(({ id }) => String(id ?? ''));
  const { offerBranches = [], images } = offer;
  const removedImages = images.filter(({ id }) => !remainingImageIds.includes(id));
  const newImages = imageOrders.filter(({ id }) => !id);
  const previousBranchIds = offerBranches.map(({ branch }) => Number(branch?.id));
  const removedBranchLinks = offerBranches.filter(({ branch }) => !selectedBranchIds.includes(Number(branch?.id)));
  return {
    ...getEditableValues(form),
    offerId: offer.offerId,
    addImages: newImages.map(({ uri = '', sortOrder }) => ({ uri, sortOrder })),
    // Unlike the other lists, this one is only sent if it isn't empty.
    removeImages: removedImages.length ? removedImages.map(({ id }) => Number(id)) : undefined,
    // The positions of all pictures, including the new ones.
    imageOrders: imageOrders.map(({ id, uri = '', sortOrder }) => ({ id, uri, sortOrder })),
    branchIds: selectedBranchIds.filter((id) => !previousBranchIds.includes(id)),
    removeBranchIds: removedBranchLinks.map(({ id }) => id),
  };
}

/** Converts the form to the record that an offer's page shows. The pictures aren't uploaded yet. */
export function createOfferPreview(
  form: FormModel,
  offer: OfferDetailRecord | undefined,
  agency: OfferDetailRecord['agency'],
): OfferDetailRecord {
  const { id, number, flag, files } = createOfferFormReader(form);
  const { values } = form.state;
  const getOption = (name: string) => ({ id: id(name), name: getSelectedOptions(values[name])[0]?.value ?? '' });
  const price = number('price');
  const discountPercentage = number('discountPercentage');
  const isDiscount = id('offerType') === OfferType.DISCOUNT;
  // Pictures of an existing offer have an id and a URL. New ones only have the URI of a file on the phone.
  const pictures = files('images').map(({ id: storedId, url, uri = '' }) => ({
    uri,
    url: (storedId && url) || uri,
    id: String(storedId ?? ''),
    offerImageId: storedId,
    styleGenerated: undefined,
  }));
  return {
    ...offer,
    ...getEditableValues(form),
    zelNextCategory: ZEL_NEXT_CATEGORIES.Rewards,
    offerId: offer?.offerId ?? 0,
    offerType: getOption('offerType'),
    category: getOption('category'),
    subCategory: getOption('subCategory'),
    voucherPrice: number('voucherPrice'),
    price,
    discountPercentage,
    discountPrice: isDiscount && price ? price * (1 - (discountPercentage ?? 0) / 100) : undefined,
    isMultiItems: flag('isMultiItems'),
    isDorar: flag('isDorar'),
    // The names of the selected options already include the location.
    offerBranches: getSelectedOptions(values.branches).map(({ id: branch, value: name }) => ({
      id: Number(branch),
      branch: { id: branch, name },
    })),
    agency,
    actions: [],
    url: '',
    images: pictures,
    originalImages: pictures,
  };
}
