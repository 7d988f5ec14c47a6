import { useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { Id } from '@/services/records/schema';
import { LoggedInSelector } from '@/store/auth/selectors';
import { useGetFavoriteStatusQuery } from '../store/OffersApi';
import { useGetOfferListingQuery } from '../store/offerQueries';

type CategoryLevel = { categoryId: number; path: readonly Id[] };

/**
 * Loads the featured offers of a Rewards category. There are none for categories of ads, or if `hasFeatured` is false.
 */
export function useFeaturedOffers({ categoryId, path }: CategoryLevel, hasFeatured: boolean) {
  const isSignedIn = useAppSelector(LoggedInSelector);
  const skip = !hasFeatured || categoryId !== CATEGORIES_IDS.ZelloraRewards;
  // The path below Zellora Rewards starts with the offers' own category.
  const [offerCategoryId] = path;
  const { data, isLoading, refetch } = useGetOfferListingQuery(
    { isFeatured: true, categoryIds: offerCategoryId },
    { skip },
  );
  const favourites = useGetFavoriteStatusQuery({}, { skip: skip || !isSignedIn });
  const { data: favouriteIds = [] } = favourites;
  const offers = data?.offers ?? [];
  return {
    offers: offers.map((offer) => ({ ...offer, isFavorite: favouriteIds.includes(offer.id) })),
    isLoading,
    refresh: () => {
      if (skip) return;
      refetch();
      if (isSignedIn) favourites.refetch();
    },
  };
}
