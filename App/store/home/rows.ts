import { getOfferPrice } from '@rewards/forStore';
import type { ZelNextBackEndId } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { PROPERTY_IMAGE_STYLES } from '@/config/PropertiesConstants';
import { optionName } from '@/i18n/optionName';
import { t } from '@/i18n/translate';
import { __ANDROID__, isRTL } from '@/platform/flags';
import { getPriceDisplayFields } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import { getImageUrl } from '@/services/imageUrl';
import { type AdLabel, adLabelSchema, backEndIdSchema } from '@/services/records/ads';
import type { CategoryNode } from '@/services/records/categories';
import type { HomeAd, HomeAdsByCategory } from '@/services/records/home';
import type { ListedMainSiteAd } from '@/services/records/mainSiteAds';
import type { ListedOffer } from '@/services/records/offers';
import type { PropertyAd } from '@/services/records/properties';
import { array, boolean, type Infer, id, number, object, required, string } from '@/services/records/schema';
import type { VehicleAd } from '@/services/records/vehicles';

const homeAdItemSchema = object({
  adId: required(id),
  zelNextCategory: required(backEndIdSchema),
  categoryId: number,
  propertyCategoryId: number,
  type: required(string),
  title: required(string),
  price: required(string),
  price_visibility: string,
  price_measure: required(string),
  image: required(string),
  pictureCount: required(number),
  labels: required(array(adLabelSchema)),
});
export type HomeAdItemRecord = Infer<typeof homeAdItemSchema>;

export const homeRowSchema = object({
  hasMore: required(boolean),
  /**
   * React key of the row's list. On Android in right-to-left mode, the list has to be remounted to show reloaded items
   * in the right order, so the key changes whenever the home screen is loaded.
   */
  keyTime: required(number),
  items: required(array(homeAdItemSchema)),
  /** The previous items while a refresh is in flight. They are restored if the refresh fails. */
  former: array(homeAdItemSchema),
});
export type HomeRowState = Infer<typeof homeRowSchema>;

export const homeSectionSchema = object({
  /** "featured", "recently_viewed" or the id of a top-level category. */
  key: required(string),
  title: required(string),
  isActive: required(boolean),
});
export type HomeSectionEntry = Infer<typeof homeSectionSchema>;

/** `generatedAt` is the time when the thumbnail was generated. It is part of the URL, so that caches are updated. */
const getThumbnailUrl = (uri: string | undefined, backEnd: ZelNextBackEndId, generatedAt?: string | number) =>
  uri ? getImageUrl(uri, PROPERTY_IMAGE_STYLES.SMALL_THUMBNAIL, generatedAt, backEnd) : '';

interface PicturesAndLabels {
  /** The total number of pictures. `images` may contain fewer. */
  image_count?: number;
  images?: readonly unknown[];
  labels?: readonly AdLabel[];
}

const toPicturesAndLabels = ({ images = [], image_count = images.length, labels = [] }: PicturesAndLabels) => ({
  pictureCount: image_count,
  labels: [...labels],
});

const fromVehicles = (ad: VehicleAd, categoryId: number): HomeAdItemRecord => ({
  adId: ad.adId,
  zelNextCategory: 'vehicles',
  categoryId,
  type: '',
  title: ad.title || transformCarAds([ad])[0]?.title || '',
  price: String(ad.price ?? ''),
  price_measure: 'QAR',
  image: getThumbnailUrl(ad.images?.[0]?.image?.uri, 'vehicles', ad.styleGenerated),
  ...toPicturesAndLabels(ad),
});

const fromProperties = (ad: PropertyAd, categoryId: number): HomeAdItemRecord => ({
  adId: ad.adId,
  zelNextCategory: 'properties',
  categoryId,
  propertyCategoryId: ad.category?.id,
  type: '',
  title: ad.title ?? '',
  price: String(ad.price ?? ''),
  ...getPriceDisplayFields(ad),
  image: getThumbnailUrl(ad.images?.[0]?.uri, 'properties', ad.styleGenerated),
  ...toPicturesAndLabels(ad),
});

function fromRewards(offer: ListedOffer, categoryId: number): HomeAdItemRecord {
  const { priceText, priceVisibility } = getOfferPrice(offer);
  const [firstImage] = offer.images ?? [];
  return {
    adId: offer.offerId,
    zelNextCategory: 'rewards',
    categoryId,
    type: '',
    title: offer.title ?? '',
    price: priceText,
    price_visibility: priceVisibility,
    price_measure: 'QAR',
    image: getThumbnailUrl(firstImage?.uri, 'rewards', firstImage?.styleGenerated),
    ...toPicturesAndLabels(offer),
  };
}

const fromMainSite = (ad: ListedMainSiteAd): HomeAdItemRecord => ({
  adId: ad.id,
  zelNextCategory: '',
  categoryId: ad.category_id,
  type: ad.type ?? '',
  title: ad.title ?? '',
  price: String(ad.price ?? ''),
  // The shared service doesn't know the user's language, so its own text may be in the wrong one.
  price_visibility: ad.price_visibility && t('common:priceOnReq'),
  price_measure: 'QAR',
  image: ad.cover_picture || ad.jobseeker_photo?.url || ad.company_logo?.url || ad.pictures?.[0] || '',
  ...toPicturesAndLabels(ad),
});

function toCard(ad: HomeAd, categoryId: number): HomeAdItemRecord {
  switch (ad.zelNextCategory) {
    case 'vehicles':
      return fromVehicles(ad, categoryId);
    case 'properties':
      return fromProperties(ad, categoryId);
    case 'rewards':
      return fromRewards(ad, categoryId);
    default:
      return fromMainSite(ad);
  }
}

/** If new ads were posted after the first page was loaded, the second page repeats the last ads of the first page. */
export function removeDuplicateItems(items: readonly HomeAdItemRecord[]) {
  const itemsByAd = new Map(items.map((item) => [`${item.zelNextCategory} ${item.adId}`, item]));
  return [...itemsByAd.values()];
}

const FULL_PAGE = 10;

export function transformHomeAdItems(adsByRow: HomeAdsByCategory): Record<string, HomeRowState> {
  // On Android in right-to-left mode, a list only shows reloaded items in the right order if its React key changes.
  const keyTime = __ANDROID__ && isRTL ? Date.now() : 0;
  // The store needs at least one row, because rows show that the home screen has been loaded.
  if (!Object.keys(adsByRow).length) return { featured: { hasMore: false, keyTime, items: [] } };
  return Object.fromEntries(
    Object.entries(adsByRow).map(([rowKey, ads = []]) => {
      const items = removeDuplicateItems(ads.map((ad) => toCard(ad, Number(rowKey))));
      return [rowKey, { hasMore: ads.length >= FULL_PAGE, keyTime, items }];
    }),
  );
}

const CATEGORIES_WITHOUT_SECTION: readonly number[] = [CATEGORIES_IDS.Jobs, CATEGORIES_IDS.JobSeeker];

export function transformHomeSectionList(categories: readonly CategoryNode[] = []): HomeSectionEntry[] {
  const sections = categories
    .filter(({ id }) => !CATEGORIES_WITHOUT_SECTION.includes(id))
    .map(({ id, name, translation }) => ({ key: String(id), title: optionName({ name, translation }) }));
  return [
    { key: 'featured', title: t('category:featured') },
    { key: 'recently_viewed', title: t('category:recently_viewed') },
    ...sections,
  ].map((section) => ({ ...section, isActive: true }));
}
