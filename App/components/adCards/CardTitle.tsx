import { Platform, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { isRTL } from '@/platform/flags';
import { OwnDirection } from './OwnDirection';

type Props = { children?: string; style?: StyleProp<TextStyle> };

/** What the seller calls the ad: it stands on the reading side, and runs as its own letters do. */
export function CardTitle({ children = '', style }: Props) {
  return (
    <TextDefault description medium numberOfLines={2} forceRTL={false} style={[styles.title, style]}>
      <OwnDirection>{children}</OwnDirection>
    </TextDefault>
  );
}

const styles = StyleSheet.create({
  // Arabic letters reach further down.
  title: { lineHeight: isRTL ? 20 : 18, ...Platform.select({ ios: { writingDirection: 'auto' } }) },
});
