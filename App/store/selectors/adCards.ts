import { weakMapMemoize } from '@reduxjs/toolkit';
import { AdType } from '@/config/AdFormConstants';
import type { AdCardRecord, AdListItemRecord, ListedAd } from '@/services/records/adCards';
import type { ListedMainSiteAd } from '@/services/records/mainSiteAds';

/** An ad of any back end. Each back end fills different fields. */
type AnyAd = Partial<Omit<ListedMainSiteAd, 'zelNextCategory'>> &
  Partial<Omit<AdListItemRecord, keyof ListedMainSiteAd>> &
  Pick<AdCardRecord, 'zelNextCategory'>;

/**
 * Creates a function that converts a list of ads to cards with `toCard`. It passes further arguments on to `toCard`.
 * Each card is cached until its ad changes, so that changing one ad of a long list only rebuilds one card.
 */
function createCardMapper<OtherArgs extends unknown[]>(toCard: (ad: AnyAd, ...args: OtherArgs) => AdCardRecord) {
  const toCachedCard = weakMapMemoize(toCard);
  return (ads: readonly ListedAd[] = [], ...args: OtherArgs) => ads.map((ad) => toCachedCard(ad, ...args));
}

/**
 * Creates a card from the fields that all lists need, and `extraFields` for one kind of list. Adding fields to a copy
 * of the card would be much slower.
 */
const createCard = (ad: AnyAd, extraFields: AdCardRecord): AdCardRecord => ({
  id: ad.id ?? ad.adId,
  zelNextCategory: ad.zelNextCategory ?? '',
  categoryId: ad.category_id ?? ad.categoryId,
  propertyCategoryId: ad.propertyCategoryId,
  title: ad.title,
  type: ad.type,
  price: ad.price,
  price_visibility: ad.price_visibility,
  price_measure: ad.price_measure,
  employment_type: ad.employment_type,
  unpublished: ad.unpublished,
  labels: ad.labels ?? [],
  actions: [],
  ...extraFields,
});

/** If an ad has both fields, `favorite` is more up to date. */
const isFavouriteAd = (ad: AnyAd) => ad.favorite ?? ad.isFavorite;

/** The pictures of a card that only shows the cover. Without a cover, the list contains one empty string. */
const getCover = (ad: AnyAd, fallback = '') => [
  ad.cover_picture || ad.jobseeker_photo?.url || ad.company_logo?.url || ad.images?.[0] || fallback,
];

/** The pictures of a card on which the user can swipe through them. */
function getGallery(ad: AnyAd, coverFallback?: string) {
  if (ad.pictures && ad.pictures.length > 1) return ad.pictures;
  if (ad.images && ad.images.length > 1) return ad.images;
  return getCover(ad, coverFallback);
}

const countPictures = (ad: AnyAd) => ad.pictures?.length || ad.images?.length || 0;

function getLocationName({ location, jobseeker_location }: AnyAd) {
  if (typeof location === 'string') return location;
  return location?.locationName || jobseeker_location || undefined;
}

export const toRelatedCards = createCardMapper((ad) =>
  createCard(ad, {
    pictures: getCover(ad),
    pictureCount: ad.image_count || 0,
    isFavorite: isFavouriteAd(ad),
    duvazo_shop_url: ad.duvazo_shop_url,
    actions: ad.actions ?? [],
  }),
);

export const toFavouriteCards = createCardMapper((ad) =>
  createCard(ad, {
    pictures: getCover(ad, ad.pictures?.[0]),
    pictureCount: countPictures(ad),
    isFavorite: isFavouriteAd(ad),
    duvazo_shop_url: ad.duvazo_shop_url,
    position: ad.position,
    location: getLocationName(ad),
  }),
);

export const toSearchCards = createCardMapper((ad) =>
  createCard(ad, {
    pictures: getGallery(ad),
    pictureCount: ad.image_count || 0,
    isFavorite: isFavouriteAd(ad),
    duvazo_shop_url: ad.duvazo_shop_url,
    readyToMove: ad.readyToMove,
    position: ad.position,
    years_of_experience: ad.years_of_experience,
    year: ad.year,
    km: ad.km ?? ad.mileage,
    location: getLocationName(ad),
    poster: typeof ad.poster === 'string' ? ad.poster : ad.posert_name || ad.username || '',
  }),
);

/** `categoryId` is the category of the current screen. It is used for ads without a `categoryId` of their own. */
export const toFeaturedCards = createCardMapper((ad, categoryId: AdCardRecord['categoryId']) =>
  createCard(ad, {
    categoryId: ad.categoryId ?? categoryId,
    pictures: getCover(ad),
    pictureCount: ad.image_count ?? 0,
    isFavorite: isFavouriteAd(ad),
    duvazo_shop_url: ad.duvazo_shop_url,
  }),
);

const getMyAdPictures = (ad: AnyAd) => ({
  pictures: getCover(ad, ad.pictures?.[0]),
  pictureCount: ad.image_count ?? ad.images?.length ?? 0,
});

export const toMyAdCards = createCardMapper((ad) => createCard(ad, getMyAdPictures(ad)));

export const toSellerCards = createCardMapper((ad) =>
  createCard(ad, { duvazo_shop_url: ad.duvazo_shop_url, ...getMyAdPictures(ad) }),
);

/** Cards for a "See all" list, where owners can also edit or promote their ads. */
export const toSeeAllListCards = createCardMapper((ad) =>
  createCard(ad, {
    pictures: getGallery(ad, ad.picture),
    pictureCount: countPictures(ad),
    // The store never changes the favourite status of ads in this list, so neither field can be outdated.
    isFavorite: ad.isFavorite || ad.favorite,
    isDraft: ad.type === AdType.DRAFT,
    publishedDate: ad.publishDate,
    user_id: ad.user?.id ?? ad.user_id,
    userSubscriptionId: ad.userSubscriptionId,
    subscriptionTypeId: ad.subscriptionTypeId,
    propertyTypeId: ad.propertyTypeId,
    subcategory_id: ad.subcategory_id ?? ad.propertyTypeId,
    duvazo_shop_url: ad.duvazo_shop_url,
    position: ad.position,
    years_of_experience: ad.years_of_experience,
    year: ad.year,
    km: ad.km ?? ad.mileage,
    location: getLocationName(ad),
    poster: typeof ad.poster === 'string' ? ad.poster : (ad.poster?.name ?? ''),
    actions: ad.actions ?? [],
  }),
);
