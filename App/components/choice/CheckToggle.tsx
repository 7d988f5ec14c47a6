import { useTheme } from '@react-navigation/native';
import { memo, type ReactNode } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';
import { CheckablePressable } from './CheckablePressable';

type Props = {
  selectedFilter?: boolean;
  checkAction?: () => void;
  checkTitle?: ReactNode;
  customTextStyle?: StyleProp<TextStyle>;
  /** Misnomer: draws any checkbox as a form row, which is larger and has a bottom border. */
  isOffPlan?: boolean;
  disabled?: boolean;
};

export const CheckToggle = memo(function CheckToggle(props: Props) {
  const {
    selectedFilter = false,
    checkAction,
    checkTitle,
    customTextStyle,
    isOffPlan: isFormRow = false,
    disabled = false,
  } = props;
  const { colors } = useTheme();
  const styles = useStyle();
  const textFlags = isFormRow ? {} : ({ medium: true, terms: true } as const);
  return (
    <View style={[styles.box, isFormRow && styles.underlined]}>
      <CheckablePressable
        role="checkbox"
        checked={selectedFilter}
        disabled={disabled}
        onPress={checkAction}
        hitSlop={8}
        style={[styles.row, disabled && styles.faded]}
      >
        <VectorIcon
          name={selectedFilter ? 'checked_dark' : 'checkbox-off'}
          color={selectedFilter ? colors.primary : colors.lightFontColor}
          size={isFormRow ? Metrics.icons.small : Metrics.icons.tiny}
        />
        <TextDefault {...textFlags} numberOfLines={isFormRow ? 3 : 2} style={[styles.title, customTextStyle]}>
          {checkTitle}
        </TextDefault>
      </CheckablePressable>
    </View>
  );
});

const useStyle = createStyleHook(({ colors }) => ({
  box: { flex: 1, alignItems: 'flex-start' },
  underlined: {
    borderBottomWidth: Metrics.horizontalLineHeight,
    borderColor: colors.mainFontColor,
    ...Alignment.PVxSmall,
  },
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  faded: { opacity: 0.5 },
  title: { flexShrink: 1, ...Alignment.MHxSmall },
}));
