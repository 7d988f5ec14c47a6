import { View } from 'react-native';
import { CheckablePressable } from '@/components/choice/CheckablePressable';
import { RadioIcon } from '@/components/choice/RadioIcon';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { Packages_Icon } from '@/config/AdFormConstants';
import { t } from '@/i18n/translate';
import { isRTL } from '@/platform/flags';
import type { PackageRecord } from '@/services/records/packages';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { lookUpByKey } from '@/utils/ValueHelpers';

type Props = { adPackage: PackageRecord; isSelected: boolean; onPress: () => void };

export function PackageRow({ adPackage, isSelected, onPress }: Props) {
  const styles = useStyle();
  const { label, arabic, price } = adPackage;
  return (
    <CheckablePressable role="radio" checked={isSelected} onPress={onPress} style={styles.row}>
      <RadioIcon isSelected={isSelected} />
      <VectorIcon
        name={lookUpByKey(Packages_Icon, label ?? '') ?? Packages_Icon.Month}
        size={Metrics.icons.medium}
        color={styles.price.color}
      />
      <View style={styles.texts}>
        <TextDefault style={styles.label}>{(isRTL && arabic) || label}</TextDefault>
        <TextDefault semiBold style={styles.price}>{`${price} ${t('common:currency')}`}</TextDefault>
      </View>
    </CheckablePressable>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: Metrics.thinHorizontalLineHeight,
    borderColor: colors.horizontalLineLight,
    ...Alignment.PHlarge,
    ...Alignment.PVxSmall,
  },
  // With large text, the label and the price wrap onto two lines.
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', ...Alignment.PLsmall },
  label: { textTransform: 'capitalize', ...Alignment.PRsmall },
  price: { color: colors.primary },
}));
