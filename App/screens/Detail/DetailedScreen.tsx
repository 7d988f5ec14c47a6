import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { DetailScreenLoading } from '@/components/adDetail/DetailScreenLoading';
import { isOpenedFromMyAds } from '@/components/adDetail/isOpenedFromMyAds';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { ScreenLayout } from '@/components/ScreenLayout';
import { t } from '@/i18n/translate';
import { lazyComponent } from '@/navigation/lazyComponent';
import type { ScreenProps } from '@/navigation/params';
import { runAfterInteractions } from '@/platform/interactions';
import { getAdIdentity } from '@/store/adDetail/adIdentity';
import { createLoadAdAction } from '@/store/adDetail/loadAdActions';
import { AdDetailSelector } from '@/store/adDetail/selectors';
import { createAdKey } from '@/store/adDetail/slice';
import { AdReportErrorSelector } from '@/store/adReport/selectors';
import { UserInfoSelector } from '@/store/auth/selectors';
import { isOwnAd } from '@/store/isOwnAd';
import { OwnerAdSelector } from '@/store/ownerAd/selectors';
import { showErrorMessage } from '@/utils/flash';
import { AdPage } from './AdPage';

type Props = ScreenProps<'DetailedScreen'>;

const OfferScreen = lazyComponent(() => import('@rewards/screens/Offer'));

/** Shows any ad, including offers. While the ad is loading, its cached version is shown. */
export function DetailedScreen(props: Props) {
  const [_id, backEnd] = getAdIdentity(props.route.params);
  return backEnd === 'rewards' ? <OfferScreen {...props} /> : <AdScreen {...props} />;
}

function AdScreen({ route: { params }, navigation }: Props) {
  const dispatch = useAppDispatch();
  const adIdentity = getAdIdentity(params);
  const [_id, _backEnd, isDraft] = adIdentity;
  const { itemDetail: ad, fetching } = useAppSelector((state) => AdDetailSelector(state, ...adIdentity));
  const { userInfo } = useAppSelector(UserInfoSelector);
  const isActing = useAppSelector(OwnerAdSelector).fetching;
  const isReporting = useAppSelector(AdReportErrorSelector).fetching;
  const isFocused = useIsFocused();
  const [hasFailed, setFailed] = useState(false);

  const loadAd = useEffectEvent(() => {
    const request = createLoadAdAction(params, isOpenedFromMyAds(params));
    setFailed(false);
    if (request) return void dispatch(request);
    showErrorMessage(t('common:noDetail'));
    navigation.goBack();
  });
  // Load each ad once. If loading failed, try again when the user returns to this screen.
  const isLoadedOrLoading = useEffectEvent(() => Boolean(ad) || fetching);
  const key = createAdKey(...adIdentity);
  const requestedKey = useRef('');
  useEffect(() => {
    if (!isFocused || (requestedKey.current === key && isLoadedOrLoading())) return;
    return runAfterInteractions(() => {
      requestedKey.current = key;
      loadAd();
    });
  }, [isFocused, key]);
  // `hasFailed` only matters if there is still no ad. While another screen is on top, it stays false, because the ad is
  // loaded again when the user returns.
  const handleLoadEnd = useEffectEvent(() => setFailed(isFocused));
  const wasFetching = useRef(false);
  useEffect(() => {
    if (wasFetching.current && !fetching) handleLoadEnd();
    wasFetching.current = fetching;
  }, [fetching]);

  if (ad && ad.zelNextCategory !== 'rewards') {
    return (
      <AdPage
        key={key}
        itemDetail={ad}
        isDraft={isDraft}
        selfAd={isOwnAd(ad, userInfo)}
        isPreviewDetail={isOpenedFromMyAds(params)}
        isLoading={isActing || isReporting}
      />
    );
  }
  if (!hasFailed) return <DetailScreenLoading />;
  return (
    <ScreenLayout
      header={{ headerTitle: t('detailedScreen:description') }}
      missingData={{ text: t('error:detailNotFound') }}
    />
  );
}
