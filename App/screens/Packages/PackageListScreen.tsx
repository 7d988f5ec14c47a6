import { useRewardActions } from '@rewards/forScreens';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { useAdNavigation } from '@/components/hooks/useAdNavigation';
import { EmptyView } from '@/components/lists/EmptyView';
import { ScreenLayout } from '@/components/ScreenLayout';
import { PACKAGES_SCREEN } from '@/components/skeletons/SkeletonLayouts';
import { PackageTransaction } from '@/config/AdFormConstants';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { BACK_ENDS } from '@/config/BackEnds';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { ICONS_NAME, PACKAGES_ROUTE } from '@/config/ScreenConstants';
import { useTranslation } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { runAfterInteractions } from '@/platform/interactions';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { raffleValueSelector } from '@/store/auth/selectors';
import { PackagesActions } from '@/store/packages/slice';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { showErrorMessage } from '@/utils/flash';
import { PackageRow } from './PackageRow';
import { RaffleForm, type RaffleFormHandle } from './RaffleForm';
import { useAdPackages } from './useAdPackages';

export default function PackageListScreen({ navigation, route: { key, params } }: ScreenProps<'PackageListScreen'>) {
  const { adDetail, analyticsData = {}, close: isAfterPosting = false, backRoute } = params;
  const { adId, type, isPublish = false, zelNextCategory = '' } = adDetail;
  const { t } = useTranslation('packages');
  const styles = useStyle();
  const dispatch = useAppDispatch();
  const { navigateToActiveAds, navigateToDraft } = useAdNavigation();
  const { packagesList, fetching, error, gatewayURL, screenKey, reload } = useAdPackages();
  const { purchaseRewardsPackage, rewardsPaymentLoading } = useRewardActions();
  const raffleBanner = useAppSelector((state) => raffleValueSelector(state, analyticsData.categoryId));
  const [selectedName, selectPackage] = useState<string>();
  const [isRaffleFilled, setRaffleFilled] = useState(false);
  const raffleRef = useRef<RaffleFormHandle>(null);

  const selectedPackage = packagesList.find(({ name }) => name === selectedName);
  const hasRaffle = Boolean(raffleBanner) && packagesList.length > 0;

  const closeScreen = () => {
    if (!isAfterPosting) navigation.goBack();
    else if (backRoute === PACKAGES_ROUTE.DRAFT) navigateToDraft();
    else navigateToActiveAds();
    const event = isPublish ? ANALYTICS_EVENT.DROP_PUBLISHED : ANALYTICS_EVENT.DROP_PROMOTED;
    runAfterInteractions(() => firebaseAnalyticsEvent(event, analyticsData));
  };

  // Ignore the payment URL of a purchase that was started on another package screen.
  const checkoutUrl = screenKey === key ? gatewayURL : '';
  const openCheckout = useEffectEvent(() => {
    if (!selectedPackage || !checkoutUrl) return;
    dispatch(PackagesActions.paymentOpened(adDetail));
    const unsubscribe = navigation.addListener('focus', () => {
      unsubscribe();
      dispatch(PackagesActions.paymentClosed());
    });
    navigation.navigate(NAVIGATION_SCREENS.packageWebView, { isPublish, analyticsData, nid: adId, zelNextCategory });
  });
  useEffect(() => {
    if (checkoutUrl) runWhenScreenFocused(navigation, () => openCheckout());
  }, [checkoutUrl, navigation]);

  // If packages are shown, the error comes from a purchase. If they failed to load, the list itself shows the error.
  const failedPurchase = packagesList.length > 0 && error;
  useEffect(() => {
    if (!failedPurchase) return;
    selectPackage(undefined);
    showErrorMessage(failedPurchase, () => dispatch(PackagesActions.resetError()));
  }, [failedPurchase, dispatch]);

  const canPay = selectedPackage && (!hasRaffle || isRaffleFilled);
  const pay = () => {
    // Ignores a second tap while the payment page is opening.
    if (!selectedPackage || !navigation.isFocused()) return;
    // Some properties come without their back end, but their packages name it.
    const backEnd = zelNextCategory || (selectedPackage.zelNextCategory ?? '');
    if (backEnd === 'rewards') return void purchaseRewardsPackage(selectedPackage, adId);
    dispatch(
      PackagesActions.packagesBuyRequest({
        nid: adId,
        transaction_type: isPublish ? PackageTransaction.PUBLISH : PackageTransaction.PIN,
        packageName: type,
        // The main site only needs the package's name.
        package: backEnd ? selectedPackage : selectedPackage.name,
        zelNextCategory: backEnd,
        raffleFormValues: hasRaffle
          ? { ...raffleRef.current?.getValues(), vertical: BACK_ENDS[backEnd].vertical }
          : undefined,
        screenKey: key,
      }),
    );
  };

  return (
    <ScreenLayout
      header={{
        headerTitle: t('headerTitle'),
        leftIcon: isAfterPosting ? ICONS_NAME.CROSS : ICONS_NAME.BACK,
        backAction: closeScreen,
      }}
      missingData={fetching && !packagesList.length && { skeleton: PACKAGES_SCREEN }}
      busy={(fetching && packagesList.length > 0) || rewardsPaymentLoading}
      hasBottomInset
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View role="radiogroup">
          {packagesList.map((listedPackage) => (
            <PackageRow
              key={listedPackage.name}
              adPackage={listedPackage}
              isSelected={listedPackage === selectedPackage}
              onPress={() => selectPackage(listedPackage.name)}
            />
          ))}
        </View>
        {!packagesList.length && <EmptyView text={t('noData')} error={error} onRetry={reload} />}
        {hasRaffle && <RaffleForm ref={raffleRef} imageUrl={raffleBanner} onValidationChange={setRaffleFilled} />}
      </ScrollView>
      <ColoredButton
        title={t('makePayment')}
        disabled={!canPay}
        onPress={pay}
        viewProps={[styles.pay, !canPay && styles.disabled]}
      />
    </ScreenLayout>
  );
}

const useStyle = createStyleHook(() => ({
  content: { flexGrow: 1, ...Alignment.PBlarge },
  disabled: { opacity: 0.4 },
  pay: { ...Alignment.MHlarge, ...Alignment.MVmedium },
}));
