import { type StyleProp, View, type ViewStyle } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { useStyle } from './useStyle';

export function FieldErrorText({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) {
  const styles = useStyle();
  return (
    <View style={[Alignment.PVxSmall, style]}>
      <TextDefault small forceRTL={false} role="alert" aria-live="polite" style={styles.errorHelper}>
        {text}
      </TextDefault>
    </View>
  );
}
