import { dateFormats, formatDate } from '@/components/pickers/dates';
import { SubscriptionType } from '../../config/RewardsConstants';
import type { MerchantSubscription } from '../../store/records';

const DAY = 24 * 60 * 60 * 1000;

const planOf = (plans: readonly MerchantSubscription[], type: number) =>
  plans.find(({ subscriptionTypeId }) => subscriptionTypeId === type);

/** The yearly plan of a merchant, and the one that is paid by the offer. */
export const plansOf = (plans: readonly MerchantSubscription[]) => ({
  regular: planOf(plans, SubscriptionType.REGULAR),
  dorar: planOf(plans, SubscriptionType.DORAR),
});

/** The day on which an offer under this plan ends at the latest, as "2026-03-31". Without a plan, that is today. */
export function lastDayOf(plan?: MerchantSubscription): string {
  const { endDate, duration = 1 } = plan ?? {};
  return formatDate(endDate ?? Date.now() + (duration - 1) * DAY, dateFormats.DATE_OF_BIRTH);
}

/** Without a plan there is no end date. */
export const endsTooLate = (end: string, plan?: MerchantSubscription) => plan !== undefined && end > lastDayOf(plan);

export const isRunning = ({ endDate, duration = 0 }: MerchantSubscription) =>
  endDate ? Date.parse(endDate) > Date.now() : duration > 0;

/** Whether some plan is running and has an offer left. */
export const shouldAllowOfferCreation = (plans: readonly MerchantSubscription[]) =>
  plans.some((plan) => isRunning(plan) && (plan.subscriptionOfferBudget ?? 0) > 0);
