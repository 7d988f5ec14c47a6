import { t } from '@/i18n/translate';
import type { SubscriptionPackage as Plan } from '@/services/records/packages';

/** A plan, or one of the two ways to pay for it. */
export interface PaidPlan extends Plan {
  usePoints?: true;
}

export const netFee = ({ fee = 0, discountedPrice = 0 }: Plan) => fee - discountedPrice;

/**
 * The ways to renew a plan: with points, if there is a whole one, and last without. Points are spent whole, and never
 * more of them than the plan costs.
 */
export function paidPlans(plan: Plan, rewardPoints: number): readonly PaidPlan[] {
  const fee = netFee(plan);
  const points = Math.floor(Math.min(rewardPoints, fee));
  const common = { ...plan, description: undefined, fee };
  const withPoints: PaidPlan = {
    ...common,
    name: `${plan.name}_0`,
    title: t('subscriptions:redeemPoints', { rewardPoints: points }),
    discountedPrice: points,
    usePoints: true,
  };
  const without = { ...common, name: `${plan.name}_1`, title: t('subscriptions:withoutPoints'), discountedPrice: 0 };
  return points > 0 ? [withPoints, without] : [without];
}
