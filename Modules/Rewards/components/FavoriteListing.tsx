import { REMOVE_FAVORITE_CACHE_KEY } from '@/components/adCards/SwipeAbleAdTableCard';
import { FavoriteAdsListView } from '@/components/myAds/MyFavoriteAdsList';
import { ENUM_USER_AD_SECTION_KEY } from '@/config/CommonEnums';
import { useMyAdsListRewards } from '../hooks/useMyAdsListRewards';
import { useToggleFavoriteAdMutation } from '../store/OffersApi';

export function FavoriteListing() {
  const { offers, pages } = useMyAdsListRewards('favourite');
  // The cards in the list send the requests. With the same cache key, this component sees whether one is in progress.
  const [, { isLoading: isRemoving }] = useToggleFavoriteAdMutation({ fixedCacheKey: REMOVE_FAVORITE_CACHE_KEY });
  return (
    <FavoriteAdsListView
      sectionName={ENUM_USER_AD_SECTION_KEY.ZELLORA_REWARDS}
      pages={{ ...pages, cards: offers.map((offer) => ({ ...offer, isFavorite: true })) }}
      isRemoving={isRemoving}
    />
  );
}
