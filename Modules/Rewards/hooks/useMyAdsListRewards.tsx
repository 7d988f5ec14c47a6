import { useEffect, useEffectEvent, useState } from 'react';
import { EmptyView } from '@/components/lists/EmptyView';
import { emptyText } from '@/components/myAds/emptyText';
import { PullToRefresh } from '@/components/PullToRefresh';
import type { ListingName } from '@/config/CommonEnums';
import { t } from '@/i18n/translate';
import type { SellerDescriptor } from '@/navigation/params';
import { textOf } from '@/services/queryFailures';
import { OFFERS_PER_PAGE } from '../config/RewardsConstants';
import { useLazyGetRewardFavoriteListingQuery } from '../store/OffersApi';
import {
  useLazyGetMerchantActiveOffersQuery,
  useLazyGetMerchantUnpublishedOffersQuery,
  useLazyGetSellerOfferListingQuery,
} from '../store/offerQueries';

/**
 * All offers of a merchant in one state, or those that a seller shows, page by page and searched by their titles; or all
 * that the user has saved.
 */
export function useMyAdsListRewards(listingName: ListingName, seller: SellerDescriptor = {}) {
  const [askActive, active] = useLazyGetMerchantActiveOffersQuery();
  const [askArchived, archived] = useLazyGetMerchantUnpublishedOffersQuery();
  const [askSeller, ofSeller] = useLazyGetSellerOfferListingQuery();
  const [askSaved, saved] = useLazyGetRewardFavoriteListingQuery();
  const { sellerName = '' } = seller;
  /** What was searched for last, not what is being typed. */
  const [title, setTitle] = useState('');
  const [isPulled, setPulled] = useState(false);

  const isSeller = listingName === 'seller' || seller.sellerAdsList === true;
  const isSaved = listingName === 'favourite';
  const own = listingName === 'active' ? active : archived;
  const { currentData, isFetching, error } = isSaved ? saved : isSeller ? ofSeller : own;
  const { offers = [], meta = {} } = currentData ?? {};
  const load = async (curPage: number, words = title) => {
    const page = { curPage, perPage: OFFERS_PER_PAGE };
    if (isSaved) await askSaved(page);
    else if (isSeller) await askSeller({ ...page, agencyNames: sellerName ? [sellerName] : [], search: words });
    else await (listingName === 'active' ? askActive : askArchived)({ ...page, title: words });
  };
  const { curPage = 1, nextPage } = meta;
  const next = async () => {
    if (!nextPage || isFetching) return;
    // What has left the list has made others move up to the page that was there.
    if (offers.length < curPage * OFFERS_PER_PAGE) await load(curPage);
    await load(nextPage);
  };
  const search = (typed: string) => {
    const words = typed.trim();
    if (words === title) return;
    setTitle(words);
    void load(1, words);
  };
  const pull = async () => {
    setPulled(true);
    await load(1);
    setPulled(false);
  };

  const start = useEffectEvent(() => void load(1));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another list starts anew.
  useEffect(start, [listingName, sellerName]);

  const isEmpty = offers.length === 0;
  const isUsedUp = isEmpty && nextPage !== undefined && !isFetching && !error;
  useEffect(() => {
    if (isUsedUp) start();
  }, [isUsedUp]);

  const failed = error !== undefined && !isFetching;
  return {
    offers,
    search,
    pages: {
      searched: title,
      loading: isEmpty && !failed && (isFetching || isUsedUp || !currentData),
      empty: (
        <EmptyView
          text={title ? t('myAdScreen:noResult') : emptyText(listingName, seller)}
          error={failed ? textOf(error) : undefined}
          onRetry={() => void load(1)}
        />
      ),
      more: {
        loading: nextPage !== undefined && !failed,
        failed,
        load: () => void (failed || next()),
        // Without a next page it was the first one that failed to come again.
        retry: () => void (nextPage ? next() : load(1)),
      },
      refreshControl: <PullToRefresh refreshing={isPulled} onRefresh={() => void pull()} />,
    },
  };
}
