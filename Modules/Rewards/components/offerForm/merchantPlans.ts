import { dateFormats, formatDate, formatToday } from '@/components/pickers/dates';
import { SubscriptionType } from '../../config/RewardsConstants';
import type { MerchantSubscription } from '../../store/records';

const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * Returns the merchant's yearly plan, and the plan "Dorar", with which each offer has a fee. After a renewal, the server
 * may still list the ended or used-up plan before the new one. Without a new one, returns the old plan: otherwise, the
 * form would not show that the offer belongs to "Dorar".
 */
export function getPlansByType(plans: readonly MerchantSubscription[]) {
  const findPlan = (type: number) => {
    const plansOfType = plans.filter(({ subscriptionTypeId }) => subscriptionTypeId === type);
    return plansOfType.find(allowsNewOffer) ?? plansOfType.find(isPlanActive) ?? plansOfType[0];
  };
  return { regular: findPlan(SubscriptionType.REGULAR), dorar: findPlan(SubscriptionType.DORAR) };
}

/**
 * The last possible end date for an offer under this plan, in the format "2026-03-31". A plan ends on a date, or allows
 * each offer to run for a number of days, starting today. Without a plan, it is today.
 */
export function getMaxOfferEndDate(plan?: MerchantSubscription): string {
  const { endDate, duration = 1 } = plan ?? {};
  return formatDate(endDate ?? Date.now() + (duration - 1) * DAY_MS, dateFormats.DATE_OF_BIRTH);
}

export const isAfterPlanEnd = (end: string, plan?: MerchantSubscription) =>
  plan !== undefined && end > getMaxOfferEndDate(plan);

/** Whether a new offer can only belong to the plan "Dorar": the yearly plan is missing, has ended or has no offers left. */
export function needsDorar(plans: readonly MerchantSubscription[]) {
  const { regular, dorar } = getPlansByType(plans);
  if (!dorar) return false;
  return !regular || regular.subscriptionOfferBudget === 0 || isAfterPlanEnd(formatToday(), regular);
}

export const isPlanActive = ({ endDate, duration = 0 }: MerchantSubscription) =>
  endDate ? Date.parse(endDate) > Date.now() : duration > 0;

const allowsNewOffer = (plan: MerchantSubscription) => isPlanActive(plan) && (plan.subscriptionOfferBudget ?? 0) > 0;

export const shouldAllowOfferCreation = (plans: readonly MerchantSubscription[]) => plans.some(allowsNewOffer);
