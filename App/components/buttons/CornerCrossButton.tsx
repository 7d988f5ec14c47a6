import { VectorIcon } from '@/components/icons/VectorIcon';
import { Pressable } from '@/components/Pressable';
import { useTranslation } from '@/i18n/translate';
import { COLORS } from '@/theme/colors';
import { createStyleHook } from '@/theme/createStyleHook';

const HIT_SLOP = { top: 20, right: 20, bottom: 15, left: 20 };

type Props = {
  /** Name of what the button removes, for screen readers. */
  label?: string;
  /** Accessibility label that replaces "Remove" and `label`. */
  ariaLabel?: string;
  onPress?: () => void;
};

export function CornerCrossButton({ label, ariaLabel, onPress }: Props) {
  const { t } = useTranslation('common');
  const styles = useStyle();
  return (
    <Pressable
      role="button"
      aria-label={ariaLabel ?? [t('remove'), label].join(' ')}
      hitSlop={HIT_SLOP}
      onPress={onPress}
      android_ripple={{ color: styles.pressed.backgroundColor, radius: 15 }}
      style={({ pressed }) => [styles.badge, pressed && styles.pressed]}
    >
      <VectorIcon name="close" size={10} color="black" />
    </Pressable>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  badge: {
    position: 'absolute',
    top: -10,
    right: -10,
    minWidth: 25,
    minHeight: 25,
    aspectRatio: 1,
    borderRadius: 50,
    padding: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    boxShadow: `1px 1px 10px ${COLORS.black02}`,
  },
  pressed: { backgroundColor: colors.rippleColor },
}));
