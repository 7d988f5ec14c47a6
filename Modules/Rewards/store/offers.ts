import { CATEGORIES, CATEGORIES_IDS } from '@/config/CategoryConstants';
import { ZEL_NEXT_CATEGORIES, ZEL_NEXT_IMAGE_CONTAINER } from '@/config/VehiclesConstants';
import { getWebPageUrl } from '@/config/WebLinks';
import { t } from '@/i18n/translate';
import { getImageUrl } from '@/services/imageUrl';
import type { AdCardRecord } from '@/services/records/adCards';
import type { ListedOffer, OfferBranch, offerPageSchema } from '@/services/records/offers';
import type { Id, Infer } from '@/services/records/schema';
import { REWARDS_WEB_URL } from '../config/RewardsConfig';
import { OfferType, REWARD_STYLE_NAME } from '../config/RewardsConstants';
import type { OfferDetailRecord, OfferDetailResponse } from './records';

type OfferPrice = Pick<ListedOffer, 'offerType' | 'isMultiItems' | 'voucherPrice' | 'discountPrice'> & {
  price?: Id;
};

/** Vouchers and discounts have fields of their own for the price that the app shows. */
function getShownPrice({ offerType, price, voucherPrice, discountPrice }: OfferPrice) {
  if (offerType?.id === OfferType.VOUCHER) return voucherPrice;
  if (offerType?.id === OfferType.DISCOUNT) return discountPrice;
  return price;
}

/** Returns the price of an offer, or the text that replaces it if the offer is for several items. */
export function getOfferPrice(offer: OfferPrice) {
  if (offer.isMultiItems) return { priceText: '', priceVisibility: t('rewardsCommon:multipleItems') };
  return { priceText: String(getShownPrice(offer) ?? ''), priceVisibility: '' };
}

export interface OfferCardRecord extends AdCardRecord {
  id: number;
  zelNextCategory: 'rewards';
  userId?: Id;
  category: string;
  offerBranches?: readonly OfferBranch[];
}

/** Converts offers to cards. With `firstPictureOnly`, a card has one picture, otherwise up to three. */
export const transformOfferListing = (
  offers: readonly ListedOffer[] = [],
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

/** One page of a list in a response, or all loaded pages together in the cache. */
export interface OfferListingPage {
  offers: readonly OfferCardRecord[];
  meta: { curPage?: number; nextPage?: number; totalResults?: number };
}

/** Each card has one small picture. With `hasLargePictures`, it has up to three large ones. */
export function toOfferListingPage(
  { offers, meta = {} }: Infer<typeof offerPageSchema>,
  { hasLargePictures = false } = {},
): OfferListingPage {
  const style = hasLargePictures ? REWARD_STYLE_NAME.DETAIL_COVER : REWARD_STYLE_NAME.LIST_CARD;
  const firstPictureOnly = !hasLargePictures;
  return {
    offers: transformOfferListing(offers, style, firstPictureOnly),
    // If a page is empty, ignore its `nextPage`. Otherwise lists would request further pages endlessly.
    meta: offers.length ? meta : { ...meta, nextPage: undefined },
  };
}

/** Replaces the storage path in a merchant's `agencyLogoUri` with the URL of the logo. */
export function addLogoUrl<Merchant extends { agencyLogoUri?: string }>(merchant: Merchant) {
  const { agencyLogoUri: path } = merchant;
  const url = getImageUrl(path, REWARD_STYLE_NAME.ORIGINAL, undefined, 'rewards', ZEL_NEXT_IMAGE_CONTAINER.Profile);
  return { ...merchant, agencyLogoUri: url };
}

/** Converts an offer to the record that its page, the recently viewed ads and the edit form use. */
export function transformOffersResponse({
  urls,
  agency = {},
  images = [],
  ...offer
}: OfferDetailResponse): OfferDetailRecord {
  const getImages = (style: REWARD_STYLE_NAME) =>
    images.map((image) => ({
      ...image,
      id: String(image.offerImageId ?? ''),
      url: getImageUrl(image.uri, style, image.styleGenerated, 'rewards'),
    }));
  return {
    ...offer,
    zelNextCategory: ZEL_NEXT_CATEGORIES.Rewards,
    images: getImages(REWARD_STYLE_NAME.DETAIL_COVER),
    originalImages: getImages(REWARD_STYLE_NAME.ORIGINAL),
    url: getWebPageUrl(REWARDS_WEB_URL, urls?.[0]?.urlAlias),
    agency: addLogoUrl(agency),
  };
}
