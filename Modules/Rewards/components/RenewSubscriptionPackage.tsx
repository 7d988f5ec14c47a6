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

/** Shows a plan and the customer's reward points. If there are any, the customer chooses whether to pay with them. */
export function RenewSubscriptionPackage(props: Props) {
  const { item: plan, rewardPoints, rewardItems: paymentOptions, selected: selectedName, onSelect } = props;
  const styles = useStyle();
  return (
    <View style={styles.box}>
      <View style={styles.header}>
        <PlanSummary plan={plan} />
      </View>
      <RewardPointsRow points={rewardPoints} />
      {rewardPoints > 0 &&
        paymentOptions.map((option) => (
          <SubscriptionPackage
            key={option.name}
            item={option}
            isSelected={option.name === selectedName}
            onSelect={() => onSelect(option)}
          />
        ))}
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  box: { borderRadius: 12, backgroundColor: colors.lightBackgroundColor, ...Alignment.Pmedium, ...Alignment.MTmedium },
  header: { flexDirection: 'row', ...Alignment.PBmedium },
}));
