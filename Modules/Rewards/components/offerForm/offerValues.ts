import { ZEL_NEXT_CATEGORIES } from '@/config/VehiclesConstants';
import type { Form } from '@/forms/Form';
import { type DayRange, entriesOf, type FormValues, filesOf, pick, pickedId, rangeOf } from '@/forms/formSpec';
import type { FormFile, MediaUploadPlan } from '@/services/records/posting';
import type { Id } from '@/services/records/readers';
import { commaSeparatedString, removeHtmlTags, removeSpaces } from '@/services/sharedHelpers';
import { OfferType, REDEMPTION_TYPES, RedemptionType, SubscriptionType } from '../../config/RewardsConstants';
import type { OfferCreateBody, OfferUpdateBody } from '../../store/offerQueries';
import type { OfferDetailRecord } from '../../store/offers';
import { branchName } from '../../utils/branchName';

const picked = ({ id, name: value }: { id?: Id; name?: string } = {}) => (id ? pick([{ id, value }]) : undefined);
const amount = (value?: number) => (value ? commaSeparatedString(String(value)) : undefined);
const day = (date = '') => date.slice(0, 10);

/** Fills the form from an offer. */
export function valuesOf(offer: OfferDetailRecord): FormValues {
  const { redemptionType, redemptionLimit, discountPercentage, offerBranches = [] } = offer;
  const period: DayRange = [day(offer.startDate), day(offer.endDate)];
  return {
    isDorar: offer.isDorar ?? false,
    category: picked(offer.category),
    subCategory: picked(offer.subCategory),
    offerType: picked(offer.offerType),
    redemption: picked(REDEMPTION_TYPES.find(({ id }) => id === redemptionType)),
    redemptionLimit: redemptionType === RedemptionType.LIMITED ? String(redemptionLimit ?? '') : undefined,
    isMultiItems: offer.isMultiItems ?? false,
    voucherPrice: amount(offer.voucherPrice),
    price: amount(offer.price),
    discountPercentage: discountPercentage === undefined ? undefined : String(discountPercentage),
    startEndDate: period.every(Boolean) ? period : undefined,
    title: offer.title,
    description: removeHtmlTags(offer.description),
    termsAndConditions: removeHtmlTags(offer.termsAndConditions),
    branches: pick(
      offerBranches.map((link) => ({ id: link.branch?.id ?? '', value: branchName(link) })),
      true,
    ),
    images: offer.images,
  };
}

type Contacts = { contactMobile?: string; contactWhatsapp?: string };

/** How customers reach the merchant: by the numbers of the offer, else by those of his profile. */
export const contactsOf = (offer: Contacts = {}, agency: Contacts = {}) => ({
  contactMobile: removeSpaces(offer.contactMobile || agency.contactMobile || ''),
  contactWhatsapp: removeSpaces(offer.contactWhatsapp || agency.contactWhatsapp || ''),
});

/** What was filled in, as servers read it. */
function reader(form: Form) {
  const { values } = form.state;
  const text = (name: string) => form.text(name);
  return {
    text,
    number: (name: string) => (text(name) ? Number(text(name)) : undefined),
    id: (name: string) => Number(pickedId(values[name]) ?? 0),
    ids: (name: string) => entriesOf(values[name]).map(({ id }) => Number(id)),
    flag: (name: string) => values[name] === true,
    files: (name: string): readonly FormFile[] => filesOf(values[name]),
    range: (name: string) => rangeOf(values[name]) ?? ['', ''],
  };
}

/** What can be said anew as often as the merchant likes. */
function sayings(form: Form) {
  const { text, id, number, range } = reader(form);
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

type Pictures = Required<Pick<MediaUploadPlan, 'imageOrders' | 'generatedPathImages'>>;

export function newOffer(form: Form, { generatedPathImages }: Pictures): OfferCreateBody {
  const { id, ids, number, flag } = reader(form);
  return {
    ...sayings(form),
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

/** The changes of an offer: which pictures and branches are new to it, and which have gone. */
export function changedOffer(form: Form, offer: OfferDetailRecord, { imageOrders }: Pictures): OfferUpdateBody {
  const { ids, files } = reader(form);
  const chosen = ids('branches');
  const kept = files('images').map(({ id }) => String(id ?? ''));
  const { offerBranches = [], images } = offer;
  const removed = images.flatMap(({ id }) => (kept.includes(id) ? [] : Number(id)));
  const before = offerBranches.map(({ branch }) => Number(branch?.id));
  return {
    ...sayings(form),
    offerId: offer.offerId,
    addImages: imageOrders.flatMap(({ id, uri = '', sortOrder }) => (id ? [] : { uri, sortOrder })),
    removeImages: removed.length ? removed : undefined,
    imageOrders: imageOrders.map(({ id, uri = '', sortOrder }) => ({ id, uri, sortOrder })),
    branchIds: chosen.filter((id) => !before.includes(id)),
    removeBranchIds: offerBranches.flatMap(({ id, branch }) => (chosen.includes(Number(branch?.id)) ? [] : id)),
  };
}

/** The offer as its own page would show it. */
export function previewOf(
  form: Form,
  offer: OfferDetailRecord | undefined,
  agency: OfferDetailRecord['agency'],
): OfferDetailRecord {
  const { id, number, flag, files } = reader(form);
  const { values } = form.state;
  const chosen = (name: string) => ({ id: id(name), name: entriesOf(values[name])[0]?.value ?? '' });
  const price = number('price');
  const discountPercentage = number('discountPercentage');
  const isDiscount = id('offerType') === OfferType.DISCOUNT;
  const pictures = files('images').map(({ id: stored, url, uri = '' }) => ({
    uri,
    url: (stored && url) || uri,
    id: String(stored ?? ''),
    offerImageId: stored,
    styleGenerated: undefined,
  }));
  return {
    ...offer,
    ...sayings(form),
    zelNextCategory: ZEL_NEXT_CATEGORIES.Rewards,
    offerId: offer?.offerId ?? 0,
    offerType: chosen('offerType'),
    category: chosen('category'),
    subCategory: chosen('subCategory'),
    voucherPrice: number('voucherPrice'),
    price,
    discountPercentage,
    discountPrice: isDiscount && price ? price * (1 - (discountPercentage ?? 0) / 100) : undefined,
    isMultiItems: flag('isMultiItems'),
    isDorar: flag('isDorar'),
    offerBranches: entriesOf(values.branches).map(({ id: branch, value = '' }) => {
      const [name, locationName] = value.split(' - ');
      return { id: Number(branch), branch: { id: branch, name, locationName } };
    }),
    agency,
    actions: [],
    url: '',
    images: pictures,
    originalImages: pictures,
  };
}
