import { t } from '@/i18n/translate';
import type { SubscriptionPackage as Plan } from '@/services/records/packages';
import { netFee, type PaidPlan } from '../components/SubscriptionPackage';

/** The two ways to renew a plan. Points are spent whole, and never more of them than the plan costs. */
export function paidPlans(plan: Plan, rewardPoints: number): readonly [withPoints: PaidPlan, without: PaidPlan] {
  const fee = netFee(plan);
  const points = Math.floor(Math.min(rewardPoints, fee));
  const common = { ...plan, description: undefined, fee };
  return [
    {
      ...common,
      name: `${plan.name}_0`,
      title: t('subscriptions:redeemPoints', { rewardPoints: points }),
      discountedPrice: points,
      usePoints: true,
    },
    { ...common, name: `${plan.name}_1`, title: t('subscriptions:withoutPoints'), discountedPrice: 0 },
  ];
}
