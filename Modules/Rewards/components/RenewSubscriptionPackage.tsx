import { View } from 'react-native';
import type { SubscriptionPlan } from '@/services/records/packages';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import type { PlanPaymentOption } from '../utils/planPaymentOptions';
import { PlanSummary, RewardPointsRow, SubscriptionPackage } from './SubscriptionPackage';

type Props = {
  item: SubscriptionPlan;
  rewardPoints: number;
  rewardItems: readonly PlanPaymentOption[];
  selected?: string;
  onSelect: (plan: PlanPaymentOption) => void;
};

/**
 * Shows a plan and lets customers with reward points choose whether to pay with them. Customers without points select
 * the plan in a `SubscriptionPackage` instead.
 */
export function RenewSubscriptionPackage({ item, rewardPoints, rewardItems, selected, onSelect }: Props) {
  const styles = useStyle();
  return (
    <View style={styles.box}>
      <View style={styles.header}>
        <PlanSummary plan={item} />
      </View>
      <RewardPointsRow points={rewardPoints} />
      {rewardPoints > 0 &&
        rewardItems.map((plan) => (
          <SubscriptionPackage
            key={plan.name}
            item={plan}
            isSelected={plan.name === selected}
            onSelect={() => onSelect(plan)}
          />
        ))}
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  box: { borderRadius: 12, backgroundColor: colors.lightBackgroundColor, ...Alignment.Pmedium, ...Alignment.MTmedium },
  header: { flexDirection: 'row', ...Alignment.PBmedium },
}));
