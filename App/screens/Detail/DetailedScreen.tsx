import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { DetailScreenLoading } from '@/components/adDetail/DetailScreenLoading';
import { isFromMyAds } from '@/components/adDetail/isFromMyAds';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { Screen } from '@/components/Screen';
import { t } from '@/i18n/translate';
import { later } from '@/navigation/later';
import type { ScreenProps } from '@/navigation/params';
import { afterInteractions } from '@/platform/interactions';
import { askedAd } from '@/store/adDetail/askedAd';
import { pageRequest } from '@/store/adDetail/requests';
import { AdDetailSelector } from '@/store/adDetail/selectors';
import { openedAdKey } from '@/store/adDetail/slice';
import { AdReportErrorSelector } from '@/store/adReport/selectors';
import { UserInfoSelector } from '@/store/auth/selectors';
import { isOwnAd } from '@/store/isOwnAd';
import { OwnerAdSelector } from '@/store/ownerAd/selectors';
import { showErrorMessage } from '@/utils/flash';
import { AdPage } from './AdPage';

type Props = ScreenProps<'DetailedScreen'>;

/** The rewards market has a page of its own for its offers. */
const OpenedOffer = later(() => import('@rewards/screens/Offer'));

/** The one route that shows any ad: at once as the phone knows it, then as its back end does. */
export function DetailedScreen(props: Props) {
  const isOffer = askedAd(props.route.params)[1] === 'rewards';
  return isOffer ? <OpenedOffer {...props} /> : <OpenedAd {...props} />;
}

function OpenedAd({ route: { params }, navigation }: Props) {
  const dispatch = useAppDispatch();
  const which = askedAd(params);
  const { itemDetail: ad, fetching } = useAppSelector((state) => AdDetailSelector(state, ...which));
  const { userInfo } = useAppSelector(UserInfoSelector);
  const isActing = useAppSelector(OwnerAdSelector).fetching;
  const isReporting = useAppSelector(AdReportErrorSelector).fetching;
  const isFocused = useIsFocused();
  const [hasFailed, setFailed] = useState(false);

  const ask = useEffectEvent(() => {
    const request = pageRequest(params, isFromMyAds(params));
    setFailed(false);
    if (request) return void dispatch(request);
    showErrorMessage(t('common:noDetail'));
    navigation.goBack();
  });
  // What is known of the ad is brought up to date once; a page whose ad did not come asks again when the user is back.
  const isKnown = useEffectEvent(() => Boolean(ad) || fetching);
  const key = openedAdKey(...which);
  const asked = useRef('');
  useEffect(() => {
    if (!isFocused || (asked.current === key && isKnown())) return;
    return afterInteractions(() => {
      asked.current = key;
      ask();
    });
  }, [isFocused, key]);
  const end = useEffectEvent(() => setFailed(isFocused));
  useEffect(() => {
    if (fetching) return end;
  }, [fetching]);

  if (ad && ad.zelNextCategory !== 'rewards') {
    return (
      <AdPage
        key={key}
        itemDetail={ad}
        isDraft={which[2]}
        selfAd={isOwnAd(ad, userInfo)}
        isPreviewDetail={isFromMyAds(params)}
        isLoading={isActing || isReporting}
      />
    );
  }
  if (!hasFailed) return <DetailScreenLoading />;
  return (
    <Screen header={{ headerTitle: t('detailedScreen:description') }} missing={{ text: t('error:detailNotFound') }} />
  );
}
