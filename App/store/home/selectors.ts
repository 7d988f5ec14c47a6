import { getOfferPrice } from '@rewards/forStore';
import type { NewerBackEnd } from '@/config/BackEnds';
import type { AdCardRecord } from '@/services/records/adCards';
import type { AdDetailRecord, OfferDetail, SiteAdDetail } from '@/services/records/adDetails';
import type { AdUser } from '@/services/records/ads';
import type { Id } from '@/services/records/readers';
import { UserInfoSelector } from '../auth/selectors';
import { isOwnAd } from '../isOwnAd';
import type { RootState } from '../RootReducers';
import { createLRUMemoizeSelector, createResultWeakMapMemoizeSelector } from '../selectors/factories';
import { isEqual } from '../selectors/isEqual';
import { type HomeAdItemRecord, type HomeRow, transformHomeSectionList } from './rows';

/** One card of a home row. */
export interface HomeRowCardItem extends Omit<AdCardRecord, 'id'> {
  adId?: Id;
  pictures: readonly [string];
}

interface RowModel extends Pick<HomeRow, 'hasMore' | 'keyTime'> {
  items: readonly HomeRowCardItem[];
}

/** The section whose cards come from the user's history. */
export const RECENTLY_VIEWED = 'recently_viewed';

export const HomeAdCountSelector = createResultWeakMapMemoizeSelector(
  [(state: RootState) => state.homeAdItems],
  (rows) => ({
    homeAdItems: Object.fromEntries(Object.entries(rows).map(([key, { items }]) => [key, items?.length ?? 0])),
  }),
);

/** A back end may send a home without its sections: each category that is known by now has one then. */
export const HomeSectionSelector = createResultWeakMapMemoizeSelector(
  [
    (state: RootState) => state.homeSectionItems.homeSectionItems,
    (state: RootState) => Object.keys(state.homeAdItems).length > 0,
    (state: RootState) => state.categoryData.categories,
  ],
  (sections, hasCome, categories) => ({
    filteringList: sections.length || !hasCome ? sections : transformHomeSectionList(categories),
  }),
);

/** An opened ad of any back end: each fills members of its own. */
type OpenedAd = Omit<
  SiteAdDetail,
  'category' | 'zelNextCategory' | 'user' | 'location' | 'street' | 'building' | 'subcategory_id'
> &
  Partial<Pick<OfferDetail, 'offerType' | 'isMultiItems' | 'voucherPrice' | 'discountPrice'>> & {
    zelNextCategory?: NewerBackEnd;
    user?: AdUser;
    images?: readonly { url?: string; uri?: string }[];
    propertyCategoryId?: number;
  };

function coverOf({ cover_picture, picture, pictures, company_logo, jobseeker_photo, images }: OpenedAd) {
  if (cover_picture === undefined && pictures?.[0]) return pictures[0].url;
  const [first] = images ?? [];
  return cover_picture || picture || company_logo?.url || jobseeker_photo?.url || first?.url || first?.uri || '';
}

function recentCard(ad: OpenedAd): AdCardRecord {
  const offer = ad.zelNextCategory === 'rewards' ? getOfferPrice(ad) : undefined;
  return {
    id: ad.id ?? ad.adId ?? ad.offerId,
    type: ad.type,
    zelNextCategory: ad.zelNextCategory ?? '',
    categoryId: ad.category_id || ad.job_category_id,
    propertyCategoryId: ad.propertyCategoryId,
    title: ad.customTitle || ad.title,
    pictures: [coverOf(ad)],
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

/** What the user has looked at, the latest first, without drafts and the user's own ads. */
export const RecentlyViewedAdsSelector = createResultWeakMapMemoizeSelector(
  [(state: RootState) => state.itemsDetail.itemsDetail, (state: RootState) => UserInfoSelector(state).userInfo],
  (opened: readonly AdDetailRecord[], me) => opened.filter((ad) => !ad.draft_id && !isOwnAd(ad, me)).map(recentCard),
);

const recentAds = (state: RootState, key: string) =>
  key === RECENTLY_VIEWED ? RecentlyViewedAdsSelector(state) : undefined;

const fromHistory = ({ id, pictures, ...card }: AdCardRecord): HomeRowCardItem => ({
  ...card,
  adId: id,
  pictures: [pictures?.[0] ?? ''],
});

const fromRow = ({ image, ...card }: HomeAdItemRecord): HomeRowCardItem => ({ ...card, pictures: [image] });

/** All rows that a home has room for find their last model again. */
const ROWS = 20;

/** One row, by the key of its section. It stays the same object until its cards change. */
export const HomeSectionAdItemSelector = createLRUMemoizeSelector(
  [(_: RootState, key: string) => key, (state, key) => state.homeAdItems[key], recentAds],
  (_, row, recent): RowModel => ({
    hasMore: row?.hasMore ?? false,
    keyTime: row?.keyTime ?? 0,
    items: recent ? recent.map(fromHistory) : (row?.items ?? []).map(fromRow),
  }),
  {
    memoizeOptions: {
      maxSize: ROWS,
      equalityCheck: isEqual,
      // A refresh that brings the same cards again must not build the row's list anew.
      resultEqualityCheck: (held: RowModel, fresh: RowModel) =>
        held.hasMore === fresh.hasMore && isEqual(held.items, fresh.items),
    },
  },
);
