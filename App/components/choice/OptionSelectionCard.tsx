import { useTheme } from '@react-navigation/native';
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import type { Id } from '@/services/records/schema';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { CheckablePressable } from './CheckablePressable';

const RADIO_ICONS = { selected: 'checked_dark-copy', unselected: 'pending' };
const CHECKBOX_ICONS = { selected: 'checked_dark', unselected: 'checkbox-off' };

type Props = {
  title?: string;
  itemId?: Id;
  isSelected?: boolean;
  onTapped?: () => void;
  /** Called with `itemId`, unless `onTapped` is set. */
  selectedOption?: (itemId: Id) => void;
  radioBtn?: boolean;
  children?: ReactNode;
};

export const OptionSelectionCard = memo(function OptionSelectionCard(props: Props) {
  const { title, itemId, isSelected = false, radioBtn = false, children } = props;
  const { onTapped: onPress, selectedOption: onPressWithId } = props;
  const { colors } = useTheme();
  const styles = useStyle();
  const icons = radioBtn ? RADIO_ICONS : CHECKBOX_ICONS;
  const handlePress = () => {
    if (onPress) onPress();
    else if (itemId) onPressWithId?.(itemId);
  };
  return (
    <View style={styles.card}>
      <CheckablePressable
        role={radioBtn ? 'radio' : 'checkbox'}
        checked={isSelected}
        onPress={handlePress}
        style={styles.row}
      >
        <TextDefault numberOfLines={3} forceRTL={false} style={[styles.title, isSelected && styles.selectedText]}>
          {title}
        </TextDefault>
        <VectorIcon
          name={isSelected ? icons.selected : icons.unselected}
          size={Metrics.icons.small}
          color={isSelected ? colors.primary : colors.lightFontColor}
        />
      </CheckablePressable>
      {isSelected && children}
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  card: { borderBottomWidth: 1, borderColor: colors.horizontalLineLight, backgroundColor: colors.background },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', ...Alignment.PxMedium },
  title: { flex: 1, ...Alignment.MRxSmall },
  selectedText: { color: colors.primary },
}));
