import { useTheme } from '@react-navigation/native';
import { Drawing, type DrawingProps } from './Drawing';

/** The name of the app: its first letter in orange, the others in blue on light and in white on dark. */
export function LogoColored(props: DrawingProps) {
  const { colors, dark } = useTheme();
  const color = dark ? colors.whiteFontColor : colors.headerBackground;
  return <Drawing name="logo" width={150} height={52} color={color} role="img" aria-label="Zellora" {...props} />;
}
