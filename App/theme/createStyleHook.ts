import { type Theme, useTheme } from '@react-navigation/native';
import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

type StylesOf<S> = { [Name in keyof S]: ViewStyle | TextStyle | ImageStyle };

/**
 * Creates a hook that returns a component's styles for the current theme:
 * `const useStyle = createStyleHook(({ colors }) => ({ row: { backgroundColor: colors.background } }));`
 */
export function createStyleHook<S extends StylesOf<S>>(createStyles: (theme: Theme) => S & StylesOf<S>) {
  const styleSheets = new WeakMap<Theme, S>();
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each component, as its module loads.
  return function useStyle(): S {
    const theme = useTheme();
    let styleSheet = styleSheets.get(theme);
    if (!styleSheet) {
      styleSheet = StyleSheet.create(createStyles(theme)) as S;
      styleSheets.set(theme, styleSheet);
    }
    return styleSheet;
  };
}
