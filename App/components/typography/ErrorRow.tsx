import { memo } from 'react';
import { View } from 'react-native';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { TextDefault } from './TextDefault';

const useStyle = createStyleHook(({ colors }) => ({
  box: { ...Alignment.Pmedium, width: '100%', backgroundColor: colors.errorBox },
  text: { color: colors.errorBoxText },
}));

export const ErrorRow = memo(function ErrorRow({ error = '' }: { error?: string }) {
  const styles = useStyle();
  if (!error) return null;
  return (
    <View style={styles.box}>
      <TextDefault
        regular
        link
        forceRTL={false}
        numberOfLines={1}
        role="alert"
        aria-live="assertive"
        textColor={styles.text}
      >
        {error}
      </TextDefault>
    </View>
  );
});
