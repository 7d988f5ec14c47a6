import { Platform, StyleSheet } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { isRTL } from '@/platform/flags';
import { OwnDirection } from './OwnDirection';

/** What the seller calls the ad: it stands on the reading side, in whichever language it is. */
export const CardTitle = ({ children = '' }: { children?: string }) => (
  <TextDefault description medium numberOfLines={2} forceRTL={false} style={styles.title}>
    <OwnDirection>{children}</OwnDirection>
  </TextDefault>
);

const styles = StyleSheet.create({
  // Arabic letters reach further down.
  title: { lineHeight: isRTL ? 20 : 18, ...Platform.select({ ios: { writingDirection: 'auto' } }) },
});
