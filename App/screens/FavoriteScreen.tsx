import { useFocusEffect } from '@react-navigation/native';
import { toOfferSection } from '@rewards/forScreens';
import { offerEndpoints } from '@rewards/forStore';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useSkeletonLoading } from '@/components/hooks/useSkeletonLoading';
import { MyAdsSectionList } from '@/components/myAds/MyAdsSectionList';
import { ScreenLayout } from '@/components/ScreenLayout';
import { DEFAULT_ADS_LIST } from '@/config/FilterConstants';
import { t } from '@/i18n/translate';
import { LoggedInSelector } from '@/store/auth/selectors';
import { FavoriteAdMainListSelector } from '@/store/favourites/selectors';
import { FavoriteActions } from '@/store/favourites/slice';

const ADS_PER_ROW = DEFAULT_ADS_LIST.number_of_ads;
const savedOffersSelector = offerEndpoints.getRewardFavoriteListing.select({ curPage: 1 });

/** The user's saved ads, in sections: offers, properties, cars, and other ads. */
export default function FavoriteScreen() {
  const dispatch = useAppDispatch();
  const isJustOpened = useSkeletonLoading();
  const isSignedIn = useAppSelector(LoggedInSelector);
  const { favouriteItems, fetching, refreshing, error } = useAppSelector(FavoriteAdMainListSelector);
  const savedOffers = useAppSelector(savedOffersSelector);
  const offers = toOfferSection(savedOffers.data?.offers, savedOffers.error);
  const sections = [...offers.sections, ...favouriteItems];
  const isEmpty = sections.every(({ data }) => !data.length);

  // Titles of the rows that have contained the maximum number of ads. After the user has removed an ad from such a row,
  // the rows are reloaded, because the back end may have more ads to fill the gap.
  const fullRows = useRef(new Set<string>());
  useEffect(() => {
    for (const { title, data } of favouriteItems) if (data.length >= ADS_PER_ROW) fullRows.current.add(title);
  }, [favouriteItems]);
  const refillRows = useEffectEvent(() => {
    if (!favouriteItems.some(({ title, data }) => data.length < ADS_PER_ROW && fullRows.current.has(title))) return;
    fullRows.current.clear();
    dispatch(FavoriteActions.favoriteListRequest());
  });
  useFocusEffect(useCallback(() => refillRows(), []));

  useEffect(() => {
    if (isSignedIn) dispatch(FavoriteActions.favoriteListRequest());
  }, [isSignedIn, dispatch]);

  const isWaiting = fetching || savedOffers.isLoading || (isJustOpened && !error);
  return (
    <ScreenLayout header={{ headerTitle: t('moreStack:favorite') }}>
      <MyAdsSectionList
        sectionList={sections}
        listingName="favourite"
        sectionAdsAction={FavoriteActions.favoriteListRequest}
        refreshing={refreshing}
        scrollEnabled={!(isEmpty && fetching)}
        isEmptyList={isEmpty}
        isLoading={isWaiting && (isEmpty || !favouriteItems.length)}
        error={error || offers.error}
      />
    </ScreenLayout>
  );
}
