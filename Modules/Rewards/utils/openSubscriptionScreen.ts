import type { NavigationProp } from '@react-navigation/native';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { getQueryErrorMessage, getQueryErrorStatus } from '@/services/queryErrors';
import { showErrorMessage } from '@/utils/flash';
import { REWARDS_SUBSCRIPTION_STATUS, REWARDS_SUBSCRIPTION_TYPE_ID } from '../config/RewardsConstants';
import { NO_PLAN_HTTP_STATUS, type RewardsDashboardSummary, refetchDashboardSummary } from '../store/OffersApi';

const { BASIC, TRIAL } = REWARDS_SUBSCRIPTION_TYPE_ID;

const { ACTIVE, READY, PENDING_ACTIVATION } = REWARDS_SUBSCRIPTION_STATUS;

/** Whether the customer has a paid plan that is active or about to start. */
export const hasPaidPlan = ({ subscriptions: [plan] }: RewardsDashboardSummary) =>
  plan?.subscriptionTypeId === BASIC && [ACTIVE, READY, PENDING_ACTIVATION].includes(plan.status ?? -1);

/**
 * Opens the screen with the plans for customers, unless the user has left the current screen meanwhile. If the customer
 * already has a paid plan, `onRunning` is called instead.
 */
export async function openSubscriptionScreen(
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'isFocused' | 'navigate'>,
  plansAfterExpiry: readonly number[],
  onRunning?: () => void,
) {
  const { data, error } = await refetchDashboardSummary();
  if (!navigation.isFocused()) return;
  if (error && getQueryErrorStatus(error) !== NO_PLAN_HTTP_STATUS) return showErrorMessage(getQueryErrorMessage(error));
  const summary = error ? undefined : data;
  const plan = summary?.subscriptions[0];
  const isSubscriptionExpired = plan?.status === REWARDS_SUBSCRIPTION_STATUS.EXPIRED;
  if (summary && hasPaidPlan(summary)) return onRunning?.();
  navigation.navigate(NAVIGATION_SCREENS.subscriptionScreen, {
    subscriptionTypeIdArray: isSubscriptionExpired ? plansAfterExpiry : [BASIC, TRIAL],
    rewardPoints: summary?.rewardsPoints,
    isSubscriptionExpired,
  });
}
