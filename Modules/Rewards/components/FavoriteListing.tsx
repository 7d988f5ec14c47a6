import { FAVORITE_DELETE } from '@/components/adCards/SwipeAbleAdTableCard';
import { FavouriteList } from '@/components/myAds/MyFavoriteAdsList';
import { ENUM_USER_AD_SECTION_KEY } from '@/config/CommonEnums';
import { useMyAdsListRewards } from '../hooks/useMyAdsListRewards';
import { useToggleFavoriteAdMutation } from '../store/OffersApi';

export function FavoriteListing() {
  const { offers, pages } = useMyAdsListRewards('favourite');
  const [, { isLoading: isRemoving }] = useToggleFavoriteAdMutation({ fixedCacheKey: FAVORITE_DELETE });
  return (
    <FavouriteList
      sectionName={ENUM_USER_AD_SECTION_KEY.ZELLORA_REWARDS}
      pages={{ ...pages, cards: offers.map((offer) => ({ ...offer, isFavorite: true })) }}
      isRemoving={isRemoving}
    />
  );
}
