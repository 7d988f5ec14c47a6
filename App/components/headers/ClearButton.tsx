import { useTheme } from '@react-navigation/native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import { platformNeedsPressedStyle } from '@/components/pressFeedback';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

export function ClearButton({ onPress }: { onPress: () => void }) {
  const { colors } = useTheme();
  const styles = useStyle();
  return (
    <Pressable
      role="button"
      aria-label={t('spoken:clear')}
      hitSlop={20}
      onPress={onPress}
      android_ripple={{ color: colors.rippleColor, radius: 15, borderless: true }}
      style={({ pressed }) => [styles.button, pressed && platformNeedsPressedStyle && styles.pressed]}
    >
      <VectorIcon name="close" size={Metrics.icons.tiny} color={colors.placeholderFontColor} />
    </Pressable>
  );
}

const useStyle = createStyleHook(() => ({
  button: { height: '100%', justifyContent: 'center', ...Alignment.PHsmall },
  pressed: { opacity: 0.5 },
}));
