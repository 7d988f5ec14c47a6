import { useTheme } from '@react-navigation/native';
import { Switch, type SwitchProps } from 'react-native';
import { __iOS__, isRTL } from '@/platform/flags';

/** The iPhone's switch alone does not follow the writing direction by itself. */
const scale = __iOS__ && isRTL ? -0.8 : 0.8;

type Props = Pick<SwitchProps, 'value' | 'disabled' | 'onValueChange'> & { label: string };

export function SwitchControl({ label, ...props }: Props) {
  const { colors } = useTheme();
  // Browsers colour the thumb of a switch that is on apart.
  const thumb = { thumbColor: colors.white, activeThumbColor: colors.white };
  return (
    <Switch
      {...props}
      {...thumb}
      aria-label={label}
      trackColor={{ false: colors.rippleColor, true: colors.primary }}
      ios_backgroundColor={colors.rippleColor}
      style={{ transform: [{ scaleX: scale }, { scaleY: scale }] }}
    />
  );
}
