import { useTheme } from '@react-navigation/native';
import { Drawing, type DrawingProps } from './Drawing';

export function EmptySearch(props: DrawingProps) {
  const { colors } = useTheme();
  return <Drawing name="emptySearch" width={170} height={170} color={colors.mainFontColor} aria-hidden {...props} />;
}
