import type { AdPageModel, ViewingUser } from '@/components/adDetail/AdPageModel';
import {
  removeEmptyRows,
  toAdEventParams,
  toStringOrEmpty,
  toUniqueNonEmptyStrings,
} from '@/components/adDetail/adPageHelpers';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { t } from '@/i18n/translate';
import { REWARD_CATEGORY, RedemptionType } from '../../config/RewardsConstants';
import type { OfferDetailRecord } from '../../store/records';
import { reformatIsoDate } from '../../utils/reformatDates';

const categoryId = CATEGORIES_IDS.ZelloraRewards;

/**
 * Converts an offer to the model that all ad pages use. Details that only offers have aren't part of the model; the
 * offer's page reads them from `OfferDetailRecord`.
 */
export function toOfferPageModel(offer: OfferDetailRecord, viewing: ViewingUser): AdPageModel {
  const { agency, user = {} } = offer;
  const getUrls = (list: OfferDetailRecord['images']) => list.flatMap(({ url }) => url || []);
  // All offers belong to the top category "Zellora Rewards". An offer's own category is a sub-category of it, for
  // example in analytics events. Only the page itself shows the sub-category below that.
  const idAndCategory = {
    id: toStringOrEmpty(offer.offerId),
    category: REWARD_CATEGORY[categoryId],
    categoryId,
    subCategoryId: offer.category?.id,
  };
  const phoneNumbers = toUniqueNonEmptyStrings(agency.contactMobile);
  return {
    ...idAndCategory,
    backEnd: 'rewards',
    type: '',
    url: offer.url,
    subCategory: offer.subCategory?.name ?? '',
    updatedAt: '',
    pictures: getUrls(offer.images),
    fullSizePictures: getUrls(offer.originalImages),
    isFavorite: false,
    isSold: false,
    labels: offer.labels ?? [],
    actions: offer.actions ?? [],
    title: offer.title ?? '',
    sections: [
      { kind: 'rows', title: t('rewardReviews:offer'), rows: removeEmptyRows(getDetailRows(offer)) },
      { kind: 'text', title: 'detailedScreen:description', html: offer.description ?? '' },
      { kind: 'text', title: 'rewardDetail:termsAndConditions', html: offer.termsAndConditions ?? '' },
    ],
    seller: {
      name: agency.agencyName ?? '',
      phone: agency.contactMobile ?? '',
      email: agency.agencyEmail ?? '',
      picture: agency.agencyLogoUri,
      createdDate: agency.createdAt ?? '',
      uid: toStringOrEmpty(user.id),
      drupalUid: toStringOrEmpty(user.drupalUid),
    },
    owner: { name: agency.agencyName, picture: agency.agencyLogoUri },
    opensSellerPage: user.id !== undefined,
    contacts: [
      { medium: 'sms', targets: phoneNumbers },
      { medium: 'call', targets: phoneNumbers },
      { medium: 'whatsapp', targets: toUniqueNonEmptyStrings(agency.contactWhatsapp) },
    ],
    viewerUid: viewing.uid,
    analytics: toAdEventParams({ ...idAndCategory, subCategory: offer.category?.name }, viewing),
  };
}

/** "Unlimited" and "Limited" are always shown in English, like the same options in the offer form. */
const getDetailRows = ({ redemptionType, redemptionLimit, endDate }: OfferDetailRecord) => [
  {
    id: 0,
    label: t('rewardDetail:redemptionsPerUser'),
    value: redemptionType === RedemptionType.UNLIMITED ? 'Unlimited' : String(redemptionLimit ?? 'Limited'),
  },
  { id: 1, label: t('rewardDetail:offerExpiryDate'), value: reformatIsoDate(endDate, 'MMM DD') },
];
