import { useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { Id } from '@/services/records/schema';
import { LoggedInSelector } from '@/store/auth/selectors';
import { useGetFavoriteStatusQuery } from '../store/OffersApi';
import { useGetOfferListingQuery } from '../store/offerQueries';

/** A top category, and the ids of the sub-categories that the user has opened below it. */
type CategoryLevel = { categoryId: number; path: readonly Id[] };

/**
 * Loads the featured offers for a page of categories. There are none if the page belongs to ads instead of Zellora
 * Rewards, or if it doesn't show featured offers.
 */
export function useFeaturedOffers(level: CategoryLevel, showsFeatured: boolean) {
  const { categoryId: topCategoryId, path: subCategoryIds } = level;
  const isSignedIn = useAppSelector(LoggedInSelector);
  const skip = !showsFeatured || topCategoryId !== CATEGORIES_IDS.ZelloraRewards;
  // In the app, all offers are in the top category Zellora Rewards. The service calls the level below it "category".
  const offerCategoryId = subCategoryIds[0];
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
