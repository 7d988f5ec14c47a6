import { View } from 'react-native';
import { CheckablePressable } from '@/components/choice/CheckablePressable';
import { RadioIcon } from '@/components/choice/RadioIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import type { SubscriptionPlan } from '@/services/records/packages';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { getDiscountedFee, type PlanPaymentOption } from '../utils/planPaymentOptions';

type Props = {
  item: PlanPaymentOption;
  isSelected: boolean;
  onSelect: () => void;
  /** Whether the customer's last plan has expired. */
  subscriptionExpired?: boolean;
  rewardPoints?: number;
};

/**
 * A plan that the customer can select. Reward points can pay for a renewal, so customers whose last plan has expired
 * also see their points.
 */
export function SubscriptionPackage(props: Props) {
  const { item, isSelected, onSelect, subscriptionExpired = false, rewardPoints = 0 } = props;
  const styles = useStyle();
  return (
    <View style={styles.box}>
      <CheckablePressable role="radio" checked={isSelected} onPress={onSelect} style={styles.row}>
        <RadioIcon isSelected={isSelected} />
        <PlanSummary plan={item} />
      </CheckablePressable>
      {subscriptionExpired && <RewardPointsRow points={rewardPoints} />}
    </View>
  );
}

export function PlanSummary({ plan }: { plan: SubscriptionPlan }) {
  const styles = useStyle();
  return (
    <View style={styles.texts}>
      <View style={styles.line}>
        <TextDefault medium forceRTL={false} style={styles.title}>
          {plan.title}
        </TextDefault>
        <TextDefault medium style={styles.fee}>
          {`${getDiscountedFee(plan)} ${t('common:currency')}`}
        </TextDefault>
      </View>
      {!!plan.description && (
        <TextDefault small numberOfLines={2} forceRTL={false} style={styles.mutedText}>
          {plan.description}
        </TextDefault>
      )}
    </View>
  );
}

export function RewardPointsRow({ points }: { points: number }) {
  const styles = useStyle();
  return (
    <View style={styles.line}>
      <TextDefault link forceRTL={false} style={[styles.fee, styles.title]}>
        {t('subscriptions:rewardPoints')}
      </TextDefault>
      <TextDefault link forceRTL={false}>
        {t('subscriptions:points', { points })}
      </TextDefault>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  box: {
    rowGap: 12,
    borderBottomWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
    ...Alignment.PVmedium,
  },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 10, minHeight: 44 },
  texts: { flex: 1, rowGap: 6 },
  line: { flexDirection: 'row', justifyContent: 'space-between', columnGap: 10 },
  title: { flex: 1 },
  fee: { color: colors.primary },
  mutedText: { color: colors.lightFontColor, lineHeight: 18 },
}));
