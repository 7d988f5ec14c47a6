import { getOfferPrice } from '@rewards/store/offers';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { PROPERTY_IMAGE_STYLES } from '@/config/PropertiesConstants';
import { t } from '@/i18n/translate';
import { crashReports } from '@/platform/crashReports';
import { __ANDROID__, isRTL } from '@/platform/flags';
import { priceWording } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import { getImageUrl } from '@/services/imageUrl';
import { listOf } from '@/services/params';
import type { AdLabel, Id, SiteItem, ZelNextCategory } from '@/services/records';
import type { CategoryNode, PropertyAd, SentHomeRows, SentOffer, VehicleAd } from '@/services/replies';
import { addressOf } from '../selectors/adCards';

/** One card of a home row, as it is kept between runs. */
export interface HomeAdItemRecord {
  adId: Id;
  zelNextCategory: ZelNextCategory | '';
  categoryId?: Id;
  propertyCategoryId?: number;
  type: string;
  title: string;
  price: string;
  price_visibility?: string;
  price_measure: string;
  image: string;
  pictureCount: number;
  labels: AdLabel[];
}

export interface HomeRow {
  /** A second page may be asked for. */
  hasMore: boolean;
  /** Where lists cannot be turned round after the fact, a new time makes the row's list anew. */
  keyTime: number;
  items: HomeAdItemRecord[];
  /** What the row held before the running refresh; it comes back when the refresh fails. */
  former?: HomeAdItemRecord[];
}

export interface HomeSectionEntry {
  /** "featured", "recently_viewed" or a top category's id. */
  key: string;
  title: string;
  isActive: boolean;
}

const picture = (uri: string | null | undefined, vertical: ZelNextCategory, styleGenerated?: Id | null) =>
  uri ? getImageUrl(uri, PROPERTY_IMAGE_STYLES.SMALL_THUMBNAIL, styleGenerated, vertical) : '';

/** A row may be sent fewer pictures than its ads have. */
const countPictures = ({ image_count, images }: { image_count?: number | null; images?: object | null }) =>
  image_count ?? listOf(images).length;

const text = (value: unknown) => String(value ?? '');

const fromVehicles = (ad: VehicleAd): HomeAdItemRecord => ({
  adId: ad.adId,
  zelNextCategory: 'vehicles',
  categoryId: CATEGORIES_IDS.Vehicles,
  type: '',
  title: ad.title || transformCarAds([ad])[0]?.title || '',
  price: text(ad.price),
  price_measure: 'QAR',
  image: picture(listOf(ad.images)[0]?.image?.uri, 'vehicles', ad.styleGenerated),
  pictureCount: countPictures(ad),
  labels: listOf(ad.labels),
});

const fromProperties =
  (categoryId: number) =>
  (ad: PropertyAd): HomeAdItemRecord => ({
    adId: ad.adId,
    zelNextCategory: 'properties',
    categoryId,
    propertyCategoryId: ad.category?.id ?? undefined,
    type: '',
    title: text(ad.title),
    price: text(ad.price),
    ...priceWording(ad),
    image: picture(listOf(ad.images)[0]?.uri, 'properties', ad.styleGenerated),
    pictureCount: countPictures(ad),
    labels: listOf(ad.labels),
  });

function fromRewards(offer: SentOffer): HomeAdItemRecord {
  const { priceText, priceVisibility } = getOfferPrice(offer);
  const [first] = listOf(offer.images);
  return {
    adId: offer.offerId,
    zelNextCategory: 'rewards',
    categoryId: CATEGORIES_IDS.ZelloraRewards,
    type: '',
    title: text(offer.title),
    price: priceText,
    price_visibility: priceVisibility,
    price_measure: 'QAR',
    image: picture(first?.uri, 'rewards', first?.styleGenerated),
    pictureCount: countPictures(offer),
    labels: listOf(offer.labels),
  };
}

const fromSite = (ad: SiteItem): HomeAdItemRecord => ({
  adId: ad.id,
  zelNextCategory: '',
  categoryId: ad.category_id,
  type: text(ad.type),
  title: text(ad.title),
  price: text(ad.price),
  price_measure: 'QAR',
  image: ad.cover_picture || ad.jobseeker_photo?.url || ad.company_logo?.url || addressOf(ad.pictures?.[0]),
  pictureCount: countPictures(ad),
  labels: listOf(ad.labels),
});

/** An ad that cannot be read, or opened, is left out alone. */
function cards<Ad extends object>(ads: readonly Ad[] | null | undefined, card: (ad: Ad) => HomeAdItemRecord) {
  return listOf(ads).flatMap((ad) => {
    try {
      const item = card(ad);
      return item.adId ? [item] : [];
    } catch (error) {
      crashReports.record(error);
      return [];
    }
  });
}

const isSiteItem = (ad: object): ad is SiteItem => 'id' in ad;

function rowItems(rows: SentHomeRows, key: string) {
  const { Vehicles, Properties, CommercialProperties, InternationalProperties, ZelloraRewards } = CATEGORIES_IDS;
  const category = Number(key);
  switch (category) {
    case Vehicles:
      return cards(rows[Vehicles], fromVehicles);
    case Properties:
    case CommercialProperties:
    case InternationalProperties:
      return cards(rows[category], fromProperties(category));
    case ZelloraRewards:
      return cards(rows[ZelloraRewards], fromRewards);
    default:
      return cards(listOf(rows[key]).filter(isSiteItem), fromSite);
  }
}

/** While new ads come in, a second page begins with what the first one ended with. */
export const eachOnce = (items: readonly HomeAdItemRecord[]) => [
  ...new Map(items.map((item) => [`${item.zelNextCategory} ${item.adId}`, item])).values(),
];

const FULL_PAGE = 10;

export function transformHomeAdItems(rows: SentHomeRows): Record<string, HomeRow> {
  const keyTime = __ANDROID__ && isRTL ? Date.now() : 0;
  const keys = Object.keys(rows);
  if (!keys.length) return { featured: { hasMore: false, keyTime, items: [] } };
  return Object.fromEntries(
    keys.map((key) => [
      key,
      { hasMore: listOf(rows[key]).length >= FULL_PAGE, keyTime, items: eachOnce(rowItems(rows, key)) },
    ]),
  );
}

const withoutSection: readonly number[] = [CATEGORIES_IDS.Jobs, CATEGORIES_IDS.JobSeeker];

/** Every section that the home can show, in the order of a first visit. */
export function transformHomeSectionList(categories?: readonly CategoryNode[]): HomeSectionEntry[] {
  const sections = listOf(categories)
    .filter(({ id }) => !withoutSection.includes(id))
    .map(({ id, name, translation }) => ({ key: String(id), title: translation?.[isRTL ? 'ar' : 'en'] || name }));
  return [
    { key: 'featured', title: t('category:featured') },
    { key: 'recently_viewed', title: t('category:recently_viewed') },
    ...sections,
  ].map((section) => ({ ...section, isActive: true }));
}
