import { useTheme } from '@react-navigation/native';
import { Settings, Switch, type SwitchProps } from 'react-native';
import { __iOS__, isRTL } from '@/platform/flags';

/** Whether Arabic is the preferred one of the two app languages in the settings of the iPhone. */
const isArabicPhone = () =>
  !!Settings.get('AppleLanguages')
    ?.find((language: string) => /^(ar|en)\b/.test(language))
    ?.startsWith('ar');

/** iOS mirrors a switch by the language of the phone, not of the app. If they differ, a negative scale corrects it. */
const scale = __iOS__ && isRTL !== isArabicPhone() ? -0.8 : 0.8;

type Props = Pick<SwitchProps, 'value' | 'disabled' | 'onValueChange'> & { label: string };

export function SwitchControl({ label, ...props }: Props) {
  const { colors } = useTheme();
  // React Native Web has a separate prop for the thumb colour of a switch that is on.
  const thumbColors = { thumbColor: colors.white, activeThumbColor: colors.white };
  return (
    <Switch
      {...props}
      {...thumbColors}
      aria-label={label}
      trackColor={{ false: colors.rippleColor, true: colors.primary }}
      ios_backgroundColor={colors.rippleColor}
      style={{ transform: [{ scaleX: scale }, { scaleY: scale }] }}
    />
  );
}
