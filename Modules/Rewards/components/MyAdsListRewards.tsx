import { useAppSelector } from '@/components/hooks/storeHooks';
import { MyAdsListView } from '@/components/myAds/MyAdsList';
import { type AdListKind, ENUM_USER_AD_SECTION_KEY } from '@/config/CommonEnums';
import type { SellerAdsQuery } from '@/navigation/params';
import { LoggedInSelector } from '@/store/auth/selectors';
import { useMyAdsListRewards } from '../hooks/useMyAdsListRewards';
import { useRewardActions } from '../hooks/useRewardActions';
import { useGetFavoriteStatusQuery } from '../store/OffersApi';

type Props = { listingName: AdListKind; searchValues?: SellerAdsQuery };

/**
 * Shows all offers of one merchant: either the signed-in user's own, with actions such as "unpublish", or those of
 * another merchant.
 */
export function MyAdsListRewards({ listingName, searchValues }: Props) {
  const isSignedIn = useAppSelector(LoggedInSelector);
  const isOtherMerchant = searchValues?.sellerAdsList === true;
  const { offers, pages, search } = useMyAdsListRewards(listingName, searchValues);
  const { getMerchantOfferActions, isPerformingAction } = useRewardActions();
  const { data: favouriteIds = [] } = useGetFavoriteStatusQuery(
    {},
    { skip: !isSignedIn || !isOtherMerchant, refetchOnMountOrArgChange: true },
  );
  const cards = offers.map((offer) => ({
    ...offer,
    user_id: offer.userId,
    actions: getMerchantOfferActions(offer.id, offer.actions),
    isFavorite: favouriteIds.includes(offer.id),
    hideFavourite: !isOtherMerchant,
  }));
  return (
    <MyAdsListView
      sectionName={ENUM_USER_AD_SECTION_KEY.ZELLORA_REWARDS}
      listingName={listingName}
      searchValues={searchValues}
      pages={{ ...pages, cards }}
      search={search}
      busy={isPerformingAction}
    />
  );
}
