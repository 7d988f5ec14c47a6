import { useTheme } from '@react-navigation/native';
import { SvgDrawing, type SvgDrawingProps } from './SvgDrawing';

export function LogoColored(props: SvgDrawingProps) {
  const { colors, dark } = useTheme();
  const color = dark ? colors.whiteFontColor : colors.headerBackground;
  return <SvgDrawing name="logo" width={150} height={52} color={color} role="img" aria-label="Zellora" {...props} />;
}
