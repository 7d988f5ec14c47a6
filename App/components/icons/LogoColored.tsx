import { useTheme } from '@react-navigation/native';
import { View } from 'react-native';
import { SvgDrawing, type SvgDrawingProps } from './SvgDrawing';

export function LogoColored(props: SvgDrawingProps) {
  const { colors, dark } = useTheme();
  const color = dark ? colors.whiteFontColor : colors.headerBackground;
  return (
    // On phones, `Svg` itself ignores `aria-label`.
    <View accessible role="img" aria-label="Zellora">
      <SvgDrawing name="logo" width={150} height={52} color={color} aria-hidden {...props} />
    </View>
  );
}
