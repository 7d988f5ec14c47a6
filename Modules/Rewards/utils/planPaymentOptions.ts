import { t } from '@/i18n/translate';
import type { SubscriptionPlan } from '@/services/records/packages';

/** A plan and a way to pay for it, with a unique `name`. `usePoints` is set if the customer also pays with points. */
export interface PlanPaymentOption extends SubscriptionPlan {
  usePoints?: true;
}

/**
 * Despite its name, `discountedPrice` is the discount, not the price after it. The result is rounded, because
 * 24.99 - 12 would be 12.989999999999998.
 */
export const getDiscountedFee = ({ fee = 0, discountedPrice: discount = 0 }: SubscriptionPlan) =>
  Number((fee - discount).toFixed(3));

/**
 * Returns the ways to renew a plan: with reward points (if there are any), then without. Only whole points are used,
 * and no more than the plan costs.
 */
export function getPaymentOptions(plan: SubscriptionPlan, rewardPoints: number): readonly PlanPaymentOption[] {
  const fee = getDiscountedFee(plan);
  const points = Math.floor(Math.min(rewardPoints, fee));
  const renewal = { ...plan, description: undefined, fee };
  const withPoints: PlanPaymentOption = {
    ...renewal,
    name: `${plan.name}_0`,
    title: t('subscriptions:redeemPoints', { rewardPoints: points }),
    // Despite its name, this is the discount, not the price after it.
    discountedPrice: points,
    usePoints: true,
  };
  const withoutPoints = {
    ...renewal,
    name: `${plan.name}_1`,
    title: t('subscriptions:withoutPoints'),
    discountedPrice: 0,
  };
  return points > 0 ? [withPoints, withoutPoints] : [withoutPoints];
}
