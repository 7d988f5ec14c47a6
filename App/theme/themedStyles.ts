import { type Theme, useTheme } from '@react-navigation/native';
import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

type Named<S> = { [Name in keyof S]: ViewStyle | TextStyle | ImageStyle };

/**
 * Makes a component's `useStyle` from a function of the theme. The sheet is built once for each theme, not at each drawing:
 * `export const useStyle = themedStyles(({ colors }) => ({ row: { ...Alignment.Pmedium, backgroundColor: colors.background } }));`
 */
export function themedStyles<S extends Named<S>>(build: (theme: Theme) => S & Named<S>) {
  const sheets = new WeakMap<Theme, S>();
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each component, as its module loads.
  return function useStyle(): S {
    const theme = useTheme();
    let sheet = sheets.get(theme);
    if (!sheet) {
      sheet = StyleSheet.create(build(theme)) as S;
      sheets.set(theme, sheet);
    }
    return sheet;
  };
}
