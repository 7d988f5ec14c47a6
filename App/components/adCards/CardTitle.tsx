import { StyleSheet } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { isRTL } from '@/platform/flags';

/** What the seller calls the ad, in whichever language. */
export const CardTitle = ({ children }: { children?: string }) => (
  <TextDefault description medium numberOfLines={2} forceRTL={false} style={styles.title}>
    {children}
  </TextDefault>
);

// Arabic letters reach further down.
const styles = StyleSheet.create({ title: { lineHeight: isRTL ? 20 : 18 } });
