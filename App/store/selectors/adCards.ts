import { weakMapMemoize } from '@reduxjs/toolkit';
import { AdType } from '@/config/AdFormConstants';
import type { AdCardRecord, AdListItemRecord, ListedAd } from '@/services/records/adCards';
import type { SiteItem } from '@/services/records/siteAds';

/** An ad of any back end: each fills members of its own. */
type AnyAd = Partial<Omit<SiteItem, 'zelNextCategory'>> &
  Partial<Omit<AdListItemRecord, keyof SiteItem>> &
  Pick<AdCardRecord, 'zelNextCategory'>;

/** An ad keeps its card until it changes itself: a new mark on one ad of a thousand makes one new card. */
function cardsOf<Place extends unknown[]>(build: (ad: AnyAd, ...place: Place) => AdCardRecord) {
  const cardOf = weakMapMemoize(build);
  return (ads: readonly ListedAd[] = [], ...place: Place) => ads.map((ad) => cardOf(ad, ...place));
}

/** What every card shows, and what one list's cards show beyond it. Spreading first and adding after is far slower. */
const card = (ad: AnyAd, more: AdCardRecord): AdCardRecord => ({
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
  ...more,
});

/** Where an ad has both marks, `favorite` is the newer one. */
const isFavorite = (ad: AnyAd) => ad.favorite ?? ad.isFavorite;

const cover = (ad: AnyAd, ...others: (string | undefined)[]) => [
  ad.cover_picture || ad.jobseeker_photo?.url || ad.company_logo?.url || ad.images?.[0] || others.find(Boolean) || '',
];

const gallery = (ad: AnyAd, ...others: (string | undefined)[]) =>
  [ad.pictures, ad.images].find((pictures = []) => pictures.length > 1) ?? cover(ad, ...others);

const countPictures = (ad: AnyAd) => ad.pictures?.length || ad.images?.length || 0;

const place = ({ location, jobseeker_location }: AnyAd) =>
  typeof location === 'string' ? location : location?.locationName || jobseeker_location || undefined;

export const relatedCards = cardsOf((ad) =>
  card(ad, {
    pictures: cover(ad),
    pictureCount: ad.image_count || 0,
    isFavorite: isFavorite(ad),
    duvazo_shop_url: ad.duvazo_shop_url,
    actions: ad.actions ?? [],
  }),
);

export const favouriteCards = cardsOf((ad) =>
  card(ad, {
    pictures: cover(ad, ad.pictures?.[0]),
    pictureCount: countPictures(ad),
    isFavorite: isFavorite(ad),
    duvazo_shop_url: ad.duvazo_shop_url,
    position: ad.position,
    location: place(ad),
  }),
);

export const searchCards = cardsOf((ad) =>
  card(ad, {
    pictures: gallery(ad),
    pictureCount: ad.image_count || 0,
    isFavorite: isFavorite(ad),
    duvazo_shop_url: ad.duvazo_shop_url,
    readyToMove: ad.readyToMove,
    position: ad.position,
    years_of_experience: ad.years_of_experience,
    year: ad.year,
    km: ad.km ?? ad.mileage,
    location: place(ad),
    poster: typeof ad.poster === 'string' ? ad.poster : ad.posert_name || ad.username || '',
  }),
);

/** Featured ads that name no category belong to the one whose page shows them. */
export const featuredCards = cardsOf((ad, categoryId: AdCardRecord['categoryId']) =>
  card(ad, {
    categoryId: ad.categoryId ?? categoryId,
    pictures: cover(ad),
    pictureCount: ad.image_count ?? 0,
    isFavorite: isFavorite(ad),
    duvazo_shop_url: ad.duvazo_shop_url,
  }),
);

const ownPictures = (ad: AnyAd) => ({
  pictures: cover(ad, ad.pictures?.[0]),
  pictureCount: ad.image_count ?? ad.images?.length ?? 0,
});

export const ownCards = cardsOf((ad) => card(ad, ownPictures(ad)));

export const sellerCards = cardsOf((ad) => card(ad, { duvazo_shop_url: ad.duvazo_shop_url, ...ownPictures(ad) }));

/** Cards of a see-all list, where owners act on their ads. */
export const pagedCards = cardsOf((ad) =>
  card(ad, {
    pictures: gallery(ad, ad.picture),
    pictureCount: countPictures(ad),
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
    location: place(ad),
    poster: typeof ad.poster === 'string' ? ad.poster : (ad.poster?.name ?? ''),
    actions: ad.actions ?? [],
  }),
);
