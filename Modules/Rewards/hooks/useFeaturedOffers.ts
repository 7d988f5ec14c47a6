import { useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { AdCardRecord } from '@/services/records/adCards';
import type { Id } from '@/services/records/readers';
import { LoggedInSelector } from '@/store/auth/selectors';
import { useGetFavoriteStatusQuery } from '../store/OffersApi';
import { useGetOfferListingQuery } from '../store/offerQueries';

type Level = { categoryId: number; path: readonly Id[] };

/** The featured offers of a level of the rewards market; in other categories there are none. */
export function useFeaturedOffers({ categoryId, path }: Level, hasFeatured: boolean) {
  const isSignedIn = useAppSelector(LoggedInSelector);
  const skip = !hasFeatured || categoryId !== CATEGORIES_IDS.ZelloraRewards;
  const { data, isLoading, refetch } = useGetOfferListingQuery({ isFeatured: true, categoryIds: path[0] }, { skip });
  const marks = useGetFavoriteStatusQuery({}, { skip: skip || !isSignedIn });
  const saved = marks.data ?? [];
  const offers: readonly AdCardRecord[] = data?.offers ?? [];
  return {
    offers: saved.length ? offers.map((offer) => ({ ...offer, isFavorite: saved.includes(Number(offer.id)) })) : offers,
    isLoading,
    refresh: () => {
      if (skip) return;
      refetch();
      if (isSignedIn) marks.refetch();
    },
  };
}
