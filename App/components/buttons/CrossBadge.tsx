import { Pressable } from 'react-native';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { useTranslation } from '@/i18n/translate';
import { COLORS } from '@/theme/colors';
import { themedStyles } from '@/theme/themedStyles';

const REACH = { top: 20, right: 20, bottom: 15, left: 20 };

type Props = {
  /** What a tap takes back. */
  label?: string;
  /** Read out in place of "Remove" and the label. */
  spoken?: string;
  onPress?: () => void;
};

/** The round cross on the corner of a chip or a card. */
export function CrossBadge({ label, spoken, onPress }: Props) {
  const { t } = useTranslation('common');
  const styles = useStyle();
  return (
    <Pressable
      role="button"
      aria-label={spoken ?? [t('remove'), label].join(' ')}
      hitSlop={REACH}
      onPress={onPress}
      android_ripple={{ color: styles.pressed.backgroundColor, radius: 15 }}
      style={({ pressed }) => [styles.badge, pressed && styles.pressed]}
    >
      <VectorIcon name="close" size={10} color="black" />
    </Pressable>
  );
}

const useStyle = themedStyles(({ colors }) => ({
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
