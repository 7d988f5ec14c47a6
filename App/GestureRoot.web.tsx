import { StyleSheet, View, type ViewProps } from 'react-native';

/** Browsers need no gesture root around the app; the few screens with gestures load their own. */
export const GestureRoot = ({ style, ...props }: ViewProps) => <View {...props} style={[style, styles.page]} />;

// A screen that slides in would make the page wider, and browsers on phones would zoom out.
const styles = StyleSheet.create({ page: { overflow: 'hidden' } });
