import { useAppSelector } from '@/components/hooks/storeHooks';
import { FullList } from '@/components/myAds/MyAdsList';
import { ENUM_USER_AD_SECTION_KEY, type ListingName } from '@/config/CommonEnums';
import type { SellerDescriptor } from '@/navigation/params';
import { LoggedInSelector } from '@/store/auth/selectors';
import { useMyAdsListRewards } from '../hooks/useMyAdsListRewards';
import { useRewardActions } from '../hooks/useRewardActions';
import { useGetFavoriteStatusQuery } from '../store/OffersApi';

type Props = { listingName: ListingName; searchValues?: SellerDescriptor };

/** All offers of the merchant, who acts on them here; or those of a seller, to save. */
export function MyAdsListRewards({ listingName, searchValues }: Props) {
  const isSignedIn = useAppSelector(LoggedInSelector);
  const isSeller = searchValues?.sellerAdsList === true;
  const { offers, pages, search } = useMyAdsListRewards(listingName, searchValues);
  const { getMerchantOfferActions, isPerformingAction } = useRewardActions();
  const { data: saved = [] } = useGetFavoriteStatusQuery(
    {},
    { skip: !isSignedIn || !isSeller, refetchOnMountOrArgChange: true },
  );
  const cards = offers.map((offer) => ({
    ...offer,
    user_id: offer.userId,
    actions: getMerchantOfferActions(offer.id, offer.actions),
    isFavorite: saved.includes(offer.id),
    hideFavourite: !isSeller,
  }));
  return (
    <FullList
      sectionName={ENUM_USER_AD_SECTION_KEY.ZELLORA_REWARDS}
      listingName={listingName}
      searchValues={searchValues}
      pages={{ ...pages, cards }}
      search={search}
      busy={isPerformingAction}
    />
  );
}
