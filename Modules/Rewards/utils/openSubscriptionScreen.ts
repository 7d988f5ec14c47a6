import type { NavigationProp } from '@react-navigation/native';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { getQueryErrorMessage } from '@/services/queryErrors';
import { showErrorMessage } from '@/utils/flash';
import { REWARDS_SUBSCRIPTION_STATUS, REWARDS_SUBSCRIPTION_TYPE_ID } from '../config/RewardsConstants';
import { getCustomerPlan, type RewardsDashboardSummary, refetchDashboardSummary } from '../store/OffersApi';

const { BASIC, TRIAL } = REWARDS_SUBSCRIPTION_TYPE_ID;

const { ACTIVE, READY, PENDING_ACTIVATION, EXPIRED } = REWARDS_SUBSCRIPTION_STATUS;

/** Whether the customer has a paid plan that is active or about to start. */
export function hasPaidPlan(summary: RewardsDashboardSummary) {
  const plan = getCustomerPlan(summary);
  // BASIC is the only plan that customers pay for. Their other plan is the free trial.
  if (plan?.subscriptionTypeId !== BASIC) return false;
  return plan.status === ACTIVE || plan.status === READY || plan.status === PENDING_ACTIVATION;
}

interface Options {
  /** Whether a customer whose last plan has expired can choose the free trial. */
  offersTrialAfterExpiry?: boolean;
  /** Called instead of opening the screen if the customer already has a paid plan. */
  onAlreadyPaid?: (summary: RewardsDashboardSummary) => void;
}

/** Opens the screen with the plans for customers, unless the user has left the current screen meanwhile. */
export async function openSubscriptionScreen(
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'isFocused' | 'navigate'>,
  { offersTrialAfterExpiry = true, onAlreadyPaid }: Options = {},
) {
  const { summary, error } = await refetchDashboardSummary();
  if (!navigation.isFocused()) return;
  if (error) return showErrorMessage(getQueryErrorMessage(error));
  if (summary && hasPaidPlan(summary)) return onAlreadyPaid?.(summary);

  const isSubscriptionExpired = getCustomerPlan(summary)?.status === EXPIRED;
  const isTrialOffered = !isSubscriptionExpired || offersTrialAfterExpiry;
  navigation.navigate(NAVIGATION_SCREENS.subscriptionScreen, {
    subscriptionTypeIdArray: isTrialOffered ? [BASIC, TRIAL] : [BASIC],
    rewardPoints: summary?.rewardsPoints,
    isSubscriptionExpired,
  });
}
