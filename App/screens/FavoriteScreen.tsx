import { useFocusEffect } from '@react-navigation/native';
import { offerSection } from '@rewards/forScreens';
import { offerEndpoints } from '@rewards/forStore';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useSkeletonLoading } from '@/components/hooks/useSkeletonLoading';
import { MyAdsSectionList } from '@/components/myAds/MyAdsSectionList';
import { Screen } from '@/components/Screen';
import { DEFAULT_ADS_LIST } from '@/config/FilterConstants';
import { t } from '@/i18n/translate';
import { LoggedInSelector } from '@/store/auth/selectors';
import { FavoriteAdMainListSelector } from '@/store/favourites/selectors';
import { FavoriteActions } from '@/store/favourites/slice';

const FULL_ROW = DEFAULT_ADS_LIST.number_of_ads;
const savedOffers = offerEndpoints.getRewardFavoriteListing.select({ curPage: 1 });

/** All that the user has saved, a row for each back end. */
export default function FavoriteScreen() {
  const dispatch = useAppDispatch();
  const isNew = useSkeletonLoading();
  const isSignedIn = useAppSelector(LoggedInSelector);
  const { favouriteItems, fetching, refreshing, error } = useAppSelector(FavoriteAdMainListSelector);
  const saved = useAppSelector(savedOffers);
  const offers = offerSection(saved.data?.offers, saved.error);
  const sections = [...offers.sections, ...favouriteItems];
  const isEmpty = sections.every(({ data }) => !data.length);

  const load = (isPulled = false) => FavoriteActions.favoriteListRequest(isPulled);

  // A full row may have more ads behind it.
  const full = useRef(new Set<string>());
  useEffect(() => {
    for (const { title, data } of favouriteItems) if (data.length >= FULL_ROW) full.current.add(title);
  }, [favouriteItems]);
  const refill = useEffectEvent(() => {
    if (!favouriteItems.some(({ title, data }) => data.length < FULL_ROW && full.current.has(title))) return;
    full.current.clear();
    dispatch(load());
  });
  useFocusEffect(useCallback(() => refill(), []));

  useEffect(() => {
    if (isSignedIn) dispatch(FavoriteActions.favoriteListRequest());
  }, [isSignedIn, dispatch]);

  return (
    <Screen header={{ headerTitle: t('moreStack:favorite') }}>
      <MyAdsSectionList
        sectionList={sections}
        listingName="favourite"
        sectionAdsAction={load}
        refreshing={refreshing}
        scrollEnabled={!(isEmpty && fetching)}
        isEmptyList={isEmpty}
        isLoading={(isEmpty || !favouriteItems.length) && ((isNew && !error) || fetching || saved.isLoading)}
        error={error || offers.error}
      />
    </Screen>
  );
}
