import { useTheme } from '@react-navigation/native';
import { memo } from 'react';
import { Platform, View } from 'react-native';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { type IconProps, VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import { platformNeedsPressedStyle } from '@/components/pressFeedback';
import { TextDefault } from '@/components/typography/TextDefault';
import { fontScaling } from '@/platform/fontScaling';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

export type FormButtonViewProps = {
  title?: string;
  values?: readonly string[];
  required?: boolean;
  disabled?: boolean;
  error?: string;
  onTapped?: () => void;
  /** Only shown if it has an `iconType`. */
  rightIcon?: IconProps;
};

/** A form row that shows the selected values and opens a picker. */
export const FormButtonView = memo(function FormButtonView(props: FormButtonViewProps) {
  const { title = '', values = [], required = false, disabled = false, error = '', onTapped, rightIcon } = props;
  const { colors } = useTheme();
  const styles = useStyle();
  return (
    <>
      <View style={styles.box}>
        <Pressable
          role="button"
          disabled={disabled}
          onPress={() => onTapped?.()}
          android_ripple={{ color: colors.rippleColor }}
          style={({ pressed }) => [styles.row, (disabled || (pressed && platformNeedsPressedStyle)) && styles.faded]}
        >
          <TextDefault style={styles.title}>
            {title}
            {required && (
              <TextDefault link style={!disabled && styles.errorText}>
                *
              </TextDefault>
            )}
          </TextDefault>
          <View style={styles.end}>
            <TextDefault description rightAlign numberOfLines={2} forceRTL={false} style={styles.values}>
              {values.join(', ')}
            </TextDefault>
            {rightIcon?.iconType && (
              <VectorIcon
                iconType={rightIcon.iconType}
                name={rightIcon.iconName ?? 'arrow_right'}
                size={rightIcon.iconSize ?? Metrics.icons.small}
                color={disabled ? colors.mainFontColor : (rightIcon.iconColor ?? colors.primary)}
                style={mirroredInRTL}
              />
            )}
          </View>
        </Pressable>
      </View>
      {!!error && (
        <TextDefault small forceRTL={false} role="alert" aria-live="polite" style={styles.errorText}>
          {error}
        </TextDefault>
      )}
    </>
  );
});

/** With a large font, title and values don't fit side by side, so the values wrap below the title. */
const isLargeFont = fontScaling.scale() > 1.2;

const useStyle = createStyleHook(({ colors }) => ({
  box: { borderBottomWidth: Metrics.horizontalLineHeight, borderColor: colors.mainFontColor },
  row: {
    flexDirection: 'row',
    flexWrap: isLargeFont ? 'wrap' : 'nowrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    flexGrow: 1,
    ...Alignment.PVmedium,
  },
  faded: { opacity: 0.5 },
  title: { flexShrink: 1 },
  end: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    maxWidth: isLargeFont ? '100%' : '55%',
    marginStart: 'auto',
    ...Alignment.PLxSmall,
  },
  values: {
    flexShrink: 1,
    ...Alignment.MRxSmall,
    // In browsers, `minWidth: 0` keeps a long word from pushing the icon out of the row, and the padding keeps the
    // ellipsis from being cut off.
    ...Platform.select({ web: { minWidth: 0, paddingEnd: 14, marginEnd: -9 } }),
  },
  errorText: { color: colors.errorBox },
}));
