import { StyleSheet } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { isRTL } from '@/platform/flags';

export const CardTitle = ({ children }: { children?: string }) => (
  <TextDefault description medium numberOfLines={2} forceRTL={false} style={styles.title}>
    {children}
  </TextDefault>
);

// Arabic letters have longer descenders, so they need taller lines.
const styles = StyleSheet.create({ title: { lineHeight: isRTL ? 20 : 18 } });
