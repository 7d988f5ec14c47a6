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

interface Options {
  /** Whether a customer whose last plan has expired can choose the free trial. */
  offersTrialAfterExpiry?: boolean;
  /** Called instead of opening the screen if the customer already has a paid plan. */
  onAlreadyPaid?: () => void;
}

/** Opens the screen with the plans for customers, unless the user has left the current screen meanwhile. */
export async function openSubscriptionScreen(
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'isFocused' | 'navigate'>,
  { offersTrialAfterExpiry = true, onAlreadyPaid }: Options = {},
) {
  const { data, error } = await refetchDashboardSummary();
  if (!navigation.isFocused()) return;
  if (error && getQueryErrorStatus(error) !== NO_PLAN_HTTP_STATUS) return showErrorMessage(getQueryErrorMessage(error));
  const summary = error ? undefined : data;
  if (summary && hasPaidPlan(summary)) return onAlreadyPaid?.();

  const isSubscriptionExpired = summary?.subscriptions[0]?.status === REWARDS_SUBSCRIPTION_STATUS.EXPIRED;
  const isTrialOffered = !isSubscriptionExpired || offersTrialAfterExpiry;
  navigation.navigate(NAVIGATION_SCREENS.subscriptionScreen, {
    subscriptionTypeIdArray: isTrialOffered ? [BASIC, TRIAL] : [BASIC],
    rewardPoints: summary?.rewardsPoints,
    isSubscriptionExpired,
  });
}
