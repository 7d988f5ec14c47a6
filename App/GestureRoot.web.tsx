import { StyleSheet, View, type ViewProps } from 'react-native';

/** A browser hands out touches itself; the screens that need the gesture system bring it along. */
export const GestureRoot = ({ style, ...props }: ViewProps) => <View {...props} style={[style, styles.page]} />;

// A screen on its way in would make the page wider, and phones' browsers then zoom out.
const styles = StyleSheet.create({ page: { overflow: 'hidden' } });
