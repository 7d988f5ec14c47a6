import { useRewardActions } from '@rewards/forScreens';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useAdNavigation } from '@/components/hooks/useAdNavigation';
import { EmptyView } from '@/components/lists/EmptyView';
import { Screen } from '@/components/Screen';
import { PACKAGES_SCREEN } from '@/components/skeletons/SkeletonLayouts';
import { PackageTransaction } from '@/config/AdFormConstants';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { BACK_ENDS } from '@/config/BackEnds';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME, PACKAGES_ROUTE } from '@/config/ScreenConstants';
import { useTranslation } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { afterInteractions } from '@/platform/interactions';
import { whenInSight } from '@/services/whenInSight';
import { raffleValueSelector } from '@/store/auth/selectors';
import { PackagesActions } from '@/store/packages/slice';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { showErrorMessage } from '@/utils/flash';
import { PackageRow } from './PackageRow';
import { RaffleForm, type RaffleFormHandle } from './RaffleForm';
import { useOwnPackages } from './useOwnPackages';

/** What can be bought to publish or promote an ad. */
export default function PackageListScreen({ navigation, route: { key, params } }: ScreenProps<'PackageListScreen'>) {
  const { adDetail, analyticsData = {}, close = false, backRoute } = params;
  const { adId, type, isPublish = false, zelNextCategory } = adDetail;
  const { t } = useTranslation('packages');
  const styles = useStyle();
  const dispatch = useAppDispatch();
  const { navigateToActiveAds, navigateToDraft } = useAdNavigation();
  const { packagesList, fetching, error, gatewayURL, startedIn, reload } = useOwnPackages();
  const { purchaseRewardsPackage, rewardsPaymentLoading } = useRewardActions();
  const raffleBanner = useAppSelector((state) => raffleValueSelector(state, analyticsData.categoryId));
  const [chosenName, choose] = useState<string>();
  const [isRaffleFilled, setRaffleFilled] = useState(false);
  const raffle = useRef<RaffleFormHandle>(null);

  const chosen = packagesList.find(({ name }) => name === chosenName);
  const hasRaffle = Boolean(raffleBanner) && packagesList.length > 0;

  const leave = () => {
    if (!close) navigation.goBack();
    else if (backRoute === PACKAGES_ROUTE.DRAFT) navigateToDraft();
    else navigateToActiveAds();
    const event = isPublish ? ANALYTICS_EVENT.DROP_PUBLISHED : ANALYTICS_EVENT.DROP_PROMOTED;
    afterInteractions(() => firebaseAnalyticsEvent(event, analyticsData));
  };

  // Another screen's purchase may be answered first, and with the same address.
  const ownPage = startedIn === key ? gatewayURL : '';
  const openCheckout = useEffectEvent(() => {
    if (!chosen || !ownPage) return;
    dispatch(PackagesActions.paymentOpened(adDetail));
    const stop = navigation.addListener('focus', () => {
      stop();
      dispatch(PackagesActions.paymentClosed());
    });
    navigation.navigate(NAVIGATION_SCREENS.packageWebView, { isPublish, analyticsData, nid: adId, zelNextCategory });
  });
  useEffect(() => {
    if (ownPage) whenInSight(navigation, () => openCheckout());
  }, [ownPage, navigation]);

  // A list that did not come says so in its own place.
  const failedPurchase = packagesList.length > 0 && error;
  useEffect(() => {
    if (!failedPurchase) return;
    choose(undefined);
    showErrorMessage(failedPurchase, () => dispatch(PackagesActions.resetError()));
  }, [failedPurchase, dispatch]);

  const mayPay = chosen && (!hasRaffle || isRaffleFilled);
  const pay = () => {
    // A second tap may come while the payment page opens.
    if (!chosen || !navigation.isFocused()) return;
    const newer = chosen.zelNextCategory;
    if (newer === 'rewards') return void purchaseRewardsPackage(chosen, adId);
    dispatch(
      PackagesActions.packagesBuyRequest({
        nid: adId,
        transaction_type: isPublish ? PackageTransaction.PUBLISH : PackageTransaction.PIN,
        packageName: type,
        package: newer ? chosen : chosen.name,
        zelNextCategory: newer,
        raffleFormValues: hasRaffle
          ? { ...raffle.current?.getValues(), vertical: newer && BACK_ENDS[newer].vertical }
          : undefined,
        startedIn: key,
      }),
    );
  };

  return (
    <Screen
      header={{
        headerTitle: t('headerTitle'),
        leftIcon: close ? ICONS_NAME.CROSS : ICONS_NAME.BACK,
        backAction: leave,
      }}
      missing={fetching && !packagesList.length && { skeleton: PACKAGES_SCREEN }}
      busy={(fetching && packagesList.length > 0) || rewardsPaymentLoading}
      aboveHomeLine
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View role="radiogroup">
          {packagesList.map((offered) => (
            <PackageRow
              key={offered.name}
              offered={offered}
              isChosen={offered === chosen}
              onPress={() => choose(offered.name)}
            />
          ))}
        </View>
        {!packagesList.length && <EmptyView text={t('noData')} error={error} onRetry={reload} />}
        {hasRaffle && <RaffleForm ref={raffle} imageUrl={raffleBanner} onValidationChange={setRaffleFilled} />}
      </ScrollView>
      <ColoredButton
        title={t('makePayment')}
        disabled={!mayPay}
        onPress={pay}
        viewProps={[styles.pay, !mayPay && styles.off]}
      />
    </Screen>
  );
}

const useStyle = themedStyles(() => ({
  content: { flexGrow: 1, ...Alignment.PBlarge },
  off: { opacity: 0.4 },
  pay: { ...Alignment.MHlarge, ...Alignment.MVmedium },
}));
