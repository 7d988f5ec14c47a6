import { getOfferPrice } from '@rewards/forStore';
import type { ZelNextBackEndId } from '@/config/BackEnds';
import type { AdCardRecord } from '@/services/records/adCards';
import type { AdDetailRecord, MainSiteAdDetail, OfferDetail } from '@/services/records/adDetails';
import type { AdOwner } from '@/services/records/ads';
import type { Id } from '@/services/records/schema';
import { UserInfoSelector } from '../auth/selectors';
import { isOwnAd } from '../isOwnAd';
import type { RootState } from '../RootReducers';
import { createLRUMemoizeSelector, createResultWeakMapMemoizeSelector } from '../selectors/factories';
import { isDeepEqual } from '../selectors/isDeepEqual';
import { type HomeAdItemRecord, type HomeRowState, transformHomeSectionList } from './rows';

export interface HomeRowCardItem extends Omit<AdCardRecord, 'id'> {
  adId?: Id;
  pictures: readonly [string];
}

interface RowModel extends Pick<HomeRowState, 'hasMore' | 'keyTime'> {
  items: readonly HomeRowCardItem[];
}

export const RECENTLY_VIEWED_KEY = 'recently_viewed';

export const HomeAdCountSelector = createResultWeakMapMemoizeSelector(
  [(state: RootState) => state.homeAdItems],
  (rows) => ({
    homeAdItems: Object.fromEntries(Object.entries(rows).map(([key, { items }]) => [key, items?.length ?? 0])),
  }),
);

/** If the back end sends no sections for the home screen, they are created from the loaded categories. */
export const HomeSectionSelector = createResultWeakMapMemoizeSelector(
  [
    (state: RootState) => state.homeSectionItems.homeSectionItems,
    (state: RootState) => Object.keys(state.homeAdItems).length > 0,
    (state: RootState) => state.categoryData.categories,
  ],
  (sections, isHomeLoaded, categories) => ({
    filteringList: sections.length || !isHomeLoaded ? sections : transformHomeSectionList(categories),
  }),
);

type OpenedAd = Omit<
  MainSiteAdDetail,
  'category' | 'zelNextCategory' | 'user' | 'location' | 'street' | 'building' | 'subcategory_id'
> &
  Partial<Pick<OfferDetail, 'offerType' | 'isMultiItems' | 'voucherPrice' | 'discountPrice'>> & {
    zelNextCategory?: ZelNextBackEndId;
    user?: AdOwner;
    images?: readonly { url?: string; uri?: string }[];
    propertyCategoryId?: number;
  };

function getCoverUrl({ cover_picture, picture, pictures, company_logo, jobseeker_photo, images }: OpenedAd) {
  // If the response has no field for the cover, the first picture is the cover.
  if (cover_picture === undefined && pictures?.[0]) return pictures[0].url;
  const [firstImage] = images ?? [];
  return (
    cover_picture || picture || company_logo?.url || jobseeker_photo?.url || firstImage?.url || firstImage?.uri || ''
  );
}

function toRecentCard(ad: OpenedAd): AdCardRecord {
  const offer = ad.zelNextCategory === 'rewards' ? getOfferPrice(ad) : undefined;
  return {
    id: ad.id ?? ad.adId ?? ad.offerId,
    type: ad.type,
    zelNextCategory: ad.zelNextCategory ?? '',
    categoryId: ad.category_id || ad.job_category_id,
    propertyCategoryId: ad.propertyCategoryId,
    title: ad.customTitle || ad.title,
    pictures: [getCoverUrl(ad)],
    pictureCount: ad.image_count || (ad.images?.length ?? 0),
    price: offer ? offer.priceText : ad.price,
    price_visibility: offer ? offer.priceVisibility : ad.price_visibility,
    price_measure: ad.price_measure,
    employment_type: ad.employment_type,
    duvazo_shop_url: ad.duvazo_shop_url,
    isFavorite: ad.favorite ?? ad.isFavorite,
    labels: ad.labels ?? [],
    actions: [],
  };
}

export const RecentlyViewedAdsSelector = createResultWeakMapMemoizeSelector(
  [(state: RootState) => state.itemsDetail.itemsDetail, (state: RootState) => UserInfoSelector(state).userInfo],
  (openedAds: readonly AdDetailRecord[], currentUser) =>
    openedAds.filter((ad) => !ad.draft_id && !isOwnAd(ad, currentUser)).map(toRecentCard),
);

const selectRecentAds = (state: RootState, key: string) =>
  key === RECENTLY_VIEWED_KEY ? RecentlyViewedAdsSelector(state) : undefined;

const fromHistory = ({ id, pictures, ...card }: AdCardRecord): HomeRowCardItem => ({
  ...card,
  adId: id,
  pictures: [pictures?.[0] ?? ''],
});

const fromRow = ({ image, ...card }: HomeAdItemRecord): HomeRowCardItem => ({ ...card, pictures: [image] });

/**
 * Cache size of the selector below. If it were smaller than the number of rows on the home screen, the rows would evict
 * each other from the cache.
 */
const MAX_CACHED_ROWS = 20;

export const HomeSectionAdItemSelector = createLRUMemoizeSelector(
  [(state: RootState, rowKey: string) => state.homeAdItems[rowKey], selectRecentAds],
  // `recentAds` is undefined for all rows except "Recently viewed".
  (row, recentAds): RowModel => ({
    hasMore: row?.hasMore ?? false,
    keyTime: row?.keyTime ?? 0,
    items: recentAds ? recentAds.map(fromHistory) : (row?.items ?? []).map(fromRow),
  }),
  {
    memoizeOptions: {
      maxSize: MAX_CACHED_ROWS,
      equalityCheck: isDeepEqual,
      // Ignores `keyTime`, so that a refresh with the same cards doesn't remount the row's list.
      resultEqualityCheck: (previous: RowModel, next: RowModel) =>
        previous.hasMore === next.hasMore && isDeepEqual(previous.items, next.items),
    },
  },
);
