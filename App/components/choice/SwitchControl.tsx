import { useTheme } from '@react-navigation/native';
import { Settings, Switch, type SwitchProps } from 'react-native';
import { __iOS__, isRTL } from '@/platform/flags';

/** Whether the iPhone's language settings list Arabic before English. */
function isArabicPhone() {
  const languages: string[] = Settings.get('AppleLanguages') ?? [];
  const appLanguage = languages.find((language) => /^(ar|en)\b/.test(language));
  return !!appLanguage?.startsWith('ar');
}

/**
 * iOS mirrors switches according to the language of the phone, not of the app. If the two differ in direction, a
 * negative scale mirrors the switch back.
 */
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
      // On phones, `Switch` ignores `aria-label`.
      accessibilityLabel={label}
      trackColor={{ false: colors.rippleColor, true: colors.primary }}
      ios_backgroundColor={colors.rippleColor}
      style={{ transform: [{ scaleX: scale }, { scaleY: scale }] }}
    />
  );
}
