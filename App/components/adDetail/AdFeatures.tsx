import { memo } from 'react';
import { View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { NUM_OF_FEATURES } from '@/config/ScreenConstants';
import { t } from '@/i18n/translate';
import type { FeatureRow } from '@/services/records/adDetails';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { ExpandableSection } from './ExpandableSection';

export const AdFeatures = memo(function AdFeatures({ data = [] }: { data?: readonly FeatureRow[] }) {
  const styles = useStyle();
  return (
    <ExpandableSection
      title={t('detailedScreen:features')}
      items={data.filter(({ value }) => value)}
      initialCount={NUM_OF_FEATURES}
    >
      {(features) => (
        <View style={styles.columns}>
          {features.map(({ value }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the features keep their order, and two can be identical.
            <View key={index} style={styles.feature}>
              <VectorIcon name="done" size={Metrics.icons.small} color={styles.checkMark.color} />
              <TextDefault description medium numberOfLines={2} style={styles.name}>
                {value}
              </TextDefault>
            </View>
          ))}
        </View>
      )}
    </ExpandableSection>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  columns: { flexDirection: 'row', flexWrap: 'wrap', ...Alignment.PHmedium },
  feature: {
    width: '50%',
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingVertical: 7,
    paddingEnd: 8,
  },
  checkMark: { color: colors.priceColor },
  name: { flex: 1 },
}));
