import { useTheme } from '@react-navigation/native';
import type { ComponentRef, Ref } from 'react';
import { View } from 'react-native';
import { SvgDrawing, type SvgDrawingProps } from './SvgDrawing';

export function LogoColored({ ref, ...props }: SvgDrawingProps & { ref?: Ref<ComponentRef<typeof View>> }) {
  const { colors, dark } = useTheme();
  const color = dark ? colors.whiteFontColor : colors.headerBackground;
  return (
    // On phones, `Svg` itself ignores `aria-label`.
    <View ref={ref} accessible role="img" aria-label="Zellora">
      <SvgDrawing name="logo" width={150} height={52} color={color} aria-hidden {...props} />
    </View>
  );
}
