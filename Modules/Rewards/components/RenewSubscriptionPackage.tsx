import { View } from 'react-native';
import type { SubscriptionPackage as Plan } from '@/services/records/packages';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import type { PaidPlan } from '../utils/paidPlans';
import { PlanTexts, PointsRow, SubscriptionPackage } from './SubscriptionPackage';

type Props = {
  item: Plan;
  rewardPoints: number;
  rewardItems: readonly PaidPlan[];
  selected?: string;
  onSelect: (plan: PaidPlan) => void;
};

export function RenewSubscriptionPackage({ item, rewardPoints, rewardItems, selected, onSelect }: Props) {
  const styles = useStyle();
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <PlanTexts plan={item} />
      </View>
      <PointsRow points={rewardPoints} />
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

const useStyle = themedStyles(({ colors }) => ({
  box: { borderRadius: 12, backgroundColor: colors.lightBackgroundColor, ...Alignment.Pmedium, ...Alignment.MTmedium },
  head: { flexDirection: 'row', ...Alignment.PBmedium },
}));
