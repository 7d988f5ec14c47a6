import { useTheme } from '@react-navigation/native';
import { Drawing, type DrawingProps } from './Drawing';

export function LogoColored(props: DrawingProps) {
  const { colors, dark } = useTheme();
  const color = dark ? colors.whiteFontColor : colors.headerBackground;
  return <Drawing name="logo" width={150} height={52} color={color} role="img" aria-label="Zellora" {...props} />;
}
