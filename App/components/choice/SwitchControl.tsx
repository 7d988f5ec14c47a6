import { useTheme } from '@react-navigation/native';
import { Settings, Switch, type SwitchProps } from 'react-native';
import { __iOS__, isRTL } from '@/platform/flags';

/** Whether the first of the iPhone's languages that the app has is Arabic. */
const isArabicPhone = () =>
  !!Settings.get('AppleLanguages')
    ?.find((language: string) => /^(ar|en)\b/.test(language))
    ?.startsWith('ar');

/** The iPhone's switch alone follows the phone's language, not the writing direction of the app. */
const scale = __iOS__ && isRTL !== isArabicPhone() ? -0.8 : 0.8;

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
