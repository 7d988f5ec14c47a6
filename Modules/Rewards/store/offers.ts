import { CATEGORIES, CATEGORIES_IDS } from '@/config/CategoryConstants';
import { t } from '@/i18n/translate';
import { getImageUrl } from '@/services/imageUrl';
import type { AdCardRecord } from '@/services/records/adCards';
import type { OfferBranch, offerPage, SentOffer } from '@/services/records/offers';
import type { Id, Read } from '@/services/records/readers';
import { OfferType, REWARD_STYLE_NAME } from '../config/RewardsConstants';

type OfferPrice = Pick<SentOffer, 'offerType' | 'isMultiItems' | 'voucherPrice' | 'discountPrice'> & {
  price?: Id;
};

/** The price as text, and what stands in its place when an offer covers several items. */
export function getOfferPrice({ offerType, isMultiItems, price, voucherPrice, discountPrice }: OfferPrice) {
  if (isMultiItems) return { priceText: '', priceVisibility: t('rewardsCommon:multipleItems') };
  const prices: Partial<Record<number, Id>> = {
    [OfferType.VOUCHER]: voucherPrice,
    [OfferType.DISCOUNT]: discountPrice,
  };
  const type = offerType?.id ?? 0;
  return { priceText: String((type in prices ? prices[type] : price) ?? ''), priceVisibility: '' };
}

/** An offer as a card. */
export interface OfferCardRecord extends AdCardRecord {
  id: number;
  zelNextCategory: 'rewards';
  userId?: Id;
  category: string;
  subcategory?: string;
  offerBranches?: readonly OfferBranch[];
}

/** Cards show the first picture; those of a search can be swiped through three. */
export const transformOfferListing = (
  offers: readonly SentOffer[] = [],
  style = REWARD_STYLE_NAME.LIST_CARD,
  firstPictureOnly = true,
): OfferCardRecord[] =>
  offers.map((offer) => {
    const { priceText, priceVisibility } = getOfferPrice(offer);
    const images = offer.images ?? [];
    return {
      zelNextCategory: 'rewards',
      id: offer.offerId,
      title: offer.title ?? '',
      userId: offer.user?.id,
      price: priceText,
      categoryId: CATEGORIES_IDS.ZelloraRewards,
      category: CATEGORIES[CATEGORIES_IDS.ZelloraRewards],
      subcategory_id: offer.category?.id,
      subcategory: offer.category?.name,
      price_visibility: priceVisibility,
      discountPercentage: offer.discountPercentage,
      offerType: offer.offerType,
      offerBranches: offer.offerBranches,
      labels: offer.labels,
      actions: offer.actions ?? [],
      pictures: images
        .slice(0, firstPictureOnly ? 1 : 3)
        .map(({ uri, styleGenerated }) => getImageUrl(uri, style, styleGenerated, 'rewards')),
      isFavorite: false,
      pictureCount: images.length,
    };
  });

/** All pages of a list that have come so far. */
export interface OfferListingPage {
  offers: readonly OfferCardRecord[];
  meta: { curPage?: number; nextPage?: number; totalResults?: number };
}

export const toCards = ({ offers, meta = {} }: Read<typeof offerPage>): OfferListingPage => ({
  offers: transformOfferListing(offers),
  meta,
});
