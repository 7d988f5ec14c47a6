import { useTheme } from '@react-navigation/native';
import { SvgDrawing, type SvgDrawingProps } from './SvgDrawing';

export function EmptySearch(props: SvgDrawingProps) {
  const { colors } = useTheme();
  return <SvgDrawing name="emptySearch" width={170} height={170} color={colors.mainFontColor} aria-hidden {...props} />;
}
