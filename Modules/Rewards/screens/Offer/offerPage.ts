import type { AdPageModel, Viewing } from '@/components/adDetail/AdPageModel';
import { analyticsOf, filled, numbersOf, textOf } from '@/components/adDetail/pageParts';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { t } from '@/i18n/translate';
import { REWARD_CATEGORY, RedemptionType } from '../../config/RewardsConstants';
import type { OfferDetailRecord } from '../../store/offers';
import { writtenDay } from '../../utils/days';

const categoryId = CATEGORIES_IDS.ZelloraRewards;

/** An offer as the page of any ad draws it; what only offers have is in the record itself. */
export function offerPage(offer: OfferDetailRecord, viewing: Viewing): AdPageModel {
  const { agency, user = {} } = offer;
  const urls = (list: OfferDetailRecord['images']) => list.flatMap(({ url }) => url || []);
  const base = {
    id: textOf(offer.offerId),
    category: REWARD_CATEGORY[categoryId],
    categoryId,
    subCategoryId: offer.category?.id,
  };
  const calls = numbersOf(agency.contactMobile);
  return {
    ...base,
    backEnd: 'rewards',
    type: '',
    url: offer.url,
    subCategory: offer.subCategory?.name ?? '',
    updatedAt: '',
    pictures: urls(offer.images),
    originals: urls(offer.originalImages),
    isFavorite: false,
    isSold: false,
    labels: offer.labels ?? [],
    actions: offer.actions ?? [],
    title: offer.title ?? '',
    sections: [
      { part: 'rows', title: t('rewardReviews:offer'), rows: filled(factsOf(offer)) },
      { part: 'text', title: 'detailedScreen:description', html: offer.description ?? '' },
      { part: 'text', title: 'rewardDetail:termsAndConditions', html: offer.termsAndConditions ?? '' },
    ],
    seller: {
      name: agency.agencyName ?? '',
      phone: agency.contactMobile ?? '',
      email: agency.agencyEmail ?? '',
      picture: agency.agencyLogoUri,
      createdDate: agency.createdAt ?? '',
      uid: textOf(user.id),
      drupalUid: textOf(user.drupalUid),
    },
    owner: { name: agency.agencyName, picture: agency.agencyLogoUri },
    leadsToSeller: user.id !== undefined,
    contacts: [
      { medium: 'sms', to: calls },
      { medium: 'call', to: calls },
      { medium: 'whatsapp', to: numbersOf(agency.contactWhatsapp) },
    ],
    viewer: viewing.uid,
    analytics: analyticsOf({ ...base, subCategory: offer.category?.name }, viewing),
  };
}

/** The words for the number of claims are the same in both languages. */
const factsOf = ({ redemptionType, redemptionLimit, endDate }: OfferDetailRecord) => [
  {
    id: 0,
    label: t('rewardDetail:redemptionsPerUser'),
    value: redemptionType === RedemptionType.UNLIMITED ? 'Unlimited' : String(redemptionLimit ?? 'Limited'),
  },
  { id: 1, label: t('rewardDetail:offerExpiryDate'), value: writtenDay(endDate, 'MMM DD') },
];
