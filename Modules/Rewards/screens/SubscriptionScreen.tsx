import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ColoredButton } from '@/components/buttons/ColoredButton';
import { useAppDispatch, useAppSelector } from '@/components/hooks/storeHooks';
import { ScreenLayout } from '@/components/ScreenLayout';
import { PACKAGES_SCREEN } from '@/components/skeletons/SkeletonLayouts';
import { TextDefault } from '@/components/typography/TextDefault';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { t } from '@/i18n/translate';
import type { ScreenProps } from '@/navigation/params';
import { getQueryErrorMessage } from '@/services/queryErrors';
import { runWhenScreenFocused } from '@/services/runWhenScreenFocused';
import { useGetSubscriptionsQuery } from '@/services/SharedApi';
import { pricePackageSelector } from '@/store/packages/selectors';
import { PackagesActions } from '@/store/packages/slice';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { onReconnect } from '@/utils/connection';
import { showErrorMessage, showFlashMessage } from '@/utils/flash';
import { RenewSubscriptionPackage } from '../components/RenewSubscriptionPackage';
import { SubscriptionPackage } from '../components/SubscriptionPackage';
import { REWARDS_WEB_URL } from '../config/RewardsConfig';
import { REWARDS_SUBSCRIPTION_TYPE_ID } from '../config/RewardsConstants';
import { useExclusiveTask } from '../hooks/useExclusiveTask';
import { useRewardActions } from '../hooks/useRewardActions';
import { refetchDashboardSummary } from '../store/OffersApi';
import { hasPaidPlan } from '../utils/openSubscriptionScreen';
import { getDiscountedFee, getPaymentOptions, type PlanPaymentOption } from '../utils/planPaymentOptions';

export default function SubscriptionScreen({ navigation, route }: ScreenProps<'SubscriptionScreen'>) {
  const { subscriptionTypeIdArray = [], isSubscriptionExpired = false, rewardPoints = 0 } = route.params ?? {};
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const styles = useStyle();
  const planType = useAppSelector((state) => state.auth.auth?.subscriptionTypeId);
  const { error, gatewayURL, screenKey } = useAppSelector(pricePackageSelector);
  const [chosenPlan, setChosenPlan] = useState<PlanPaymentOption>();
  const { purchaseRewardsSubscription } = useRewardActions();
  const plans = useGetSubscriptionsQuery(
    { subscriptionType: subscriptionTypeIdArray },
    { refetchOnMountOrArgChange: true },
  );

  const isRenewal = !!planType && planType !== REWARDS_SUBSCRIPTION_TYPE_ID.TRIAL;
  const canPayWithPoints = isRenewal && rewardPoints > 0;
  const availablePlans = plans.currentData ?? [];
  const onlyPlan = availablePlans.length === 1 && !plans.isFetching ? availablePlans[0] : undefined;
  // If there is only one plan, it is preselected, without using reward points.
  const preselected =
    onlyPlan && canPayWithPoints
      ? getPaymentOptions(onlyPlan, rewardPoints).find(({ usePoints }) => !usePoints)
      : onlyPlan;
  const selected: PlanPaymentOption | undefined = chosenPlan ?? preselected;

  // Whether the customer has opened a payment page, on this or on another subscription screen. If so, they may have
  // paid already.
  const hasOpenedPayment = useRef(false);
  useEffect(() => {
    if (gatewayURL) hasOpenedPayment.current = true;
  }, [gatewayURL]);
  // Open the payment page only for a payment that was started on this screen.
  const paymentUrl = screenKey === route.key ? gatewayURL : '';
  const openPayment = useEffectEvent(() => {
    if (!selected || !paymentUrl) return;
    if (!paymentUrl.startsWith(REWARDS_WEB_URL))
      return navigation.navigate(NAVIGATION_SCREENS.packageWebView, { fromSubscription: true });
    // For a free trial there is no payment page, only a URL of the website. The trial is already active.
    showFlashMessage({ message: t('subscriptions:trialActivated') });
    void refetchDashboardSummary();
    navigation.goBack();
  });
  useEffect(() => {
    if (paymentUrl) runWhenScreenFocused(navigation, () => openPayment());
  }, [paymentUrl, navigation]);
  // If the customer closes the payment page, the app doesn't know whether they have paid. Check this before another
  // payment, so that they don't pay twice.
  const paymentCheck = useExclusiveTask();
  const leaveIfPaid = async () => {
    if (!hasOpenedPayment.current) return false;
    const { summary } = await refetchDashboardSummary();
    const isPaid = summary !== undefined && hasPaidPlan(summary);
    if (isPaid && navigation.isFocused()) navigation.goBack();
    return isPaid;
  };
  const checkPayment = useEffectEvent(() => void paymentCheck.run(leaveIfPaid));
  useEffect(() => navigation.addListener('focus', () => checkPayment()), [navigation]);
  useEffect(() => onReconnect(() => checkPayment()), []);
  useEffect(() => {
    if (!error) return;
    showErrorMessage(error, () => dispatch(PackagesActions.resetError()));
    setChosenPlan(undefined);
  }, [error, dispatch]);

  const isFree = selected && getDiscountedFee(selected) === 0;
  const pay = () =>
    void paymentCheck.run(async () => {
      if (!selected || (await leaveIfPaid())) return;
      await purchaseRewardsSubscription(selected.id, selected.subscriptionTypeId, selected.usePoints);
    });
  return (
    <ScreenLayout
      header={{ headerTitle: t('subscriptions:headerTitle') }}
      missingData={
        !availablePlans.length && {
          skeleton: plans.isFetching && PACKAGES_SCREEN,
          text: t('subscriptions:noData'),
          error: plans.error && getQueryErrorMessage(plans.error),
          onRetry: () => void plans.refetch(),
        }
      }
      busy={(plans.isFetching && availablePlans.length > 0) || paymentCheck.busy}
    >
      <ScrollView bounces={false} contentContainerStyle={styles.plans}>
        <TextDefault H5 semiBold role="heading" style={styles.title}>
          {t('subscriptions:headerTitle')}
        </TextDefault>
        {availablePlans.map((plan) =>
          // Free plans can't be paid for with reward points.
          canPayWithPoints && getDiscountedFee(plan) > 0 ? (
            <RenewSubscriptionPackage
              key={plan.id}
              item={plan}
              rewardPoints={rewardPoints}
              rewardItems={getPaymentOptions(plan, rewardPoints)}
              selected={selected?.name}
              onSelect={setChosenPlan}
            />
          ) : (
            <SubscriptionPackage
              key={plan.id}
              item={plan}
              isSelected={selected?.id === plan.id}
              onSelect={() => setChosenPlan(plan)}
              subscriptionExpired={isSubscriptionExpired}
              rewardPoints={rewardPoints}
            />
          ),
        )}
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: bottom + 15 }]}>
        <ColoredButton
          title={t(isFree ? 'subscriptions:startFreeTrial' : 'subscriptions:payNow')}
          onPress={pay}
          disabled={!selected}
          viewProps={!selected && styles.disabledButton}
          textProps={!selected && styles.disabledText}
        />
      </View>
    </ScreenLayout>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  plans: { ...Alignment.PHlarge, ...Alignment.PVlarge },
  title: { color: colors.primary },
  footer: { ...Alignment.PHlarge, ...Alignment.PTmedium },
  disabledButton: { backgroundColor: colors.lightBackgroundColor },
  disabledText: { color: colors.placeholderFontColor },
}));
