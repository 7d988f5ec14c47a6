import { type Theme, useTheme } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

/**
 * Makes a component's `useStyle` from a function of the theme. The sheet is built once for each theme, not at each drawing:
 * `export const useStyle = themedStyles(({ colors }) => ({ row: { ...Alignment.Pmedium, backgroundColor: colors.background } }));`
 */
export function themedStyles<S extends StyleSheet.NamedStyles<S>>(
  build: (theme: Theme) => S & StyleSheet.NamedStyles<S>,
) {
  const sheets = new WeakMap<Theme, S>();
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each component, as its module loads.
  return function useStyle(): S {
    const theme = useTheme();
    let sheet = sheets.get(theme);
    if (!sheet) {
      sheet = StyleSheet.create<S>(build(theme));
      sheets.set(theme, sheet);
    }
    return sheet;
  };
}
