import { View } from 'react-native';
import { EmptySearch } from '@/components/icons/EmptySearch';
import { TextDefault } from '@/components/typography/TextDefault';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';

export function NoSearchResults() {
  const styles = useStyle();
  return (
    <View style={styles.container}>
      <EmptySearch />
      {(['instruction1', 'instruction2'] as const).map((line) => (
        <TextDefault key={line} link center style={styles.instruction}>
          {t(`searchScreen:${line}`)}
        </TextDefault>
      ))}
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  container: { alignItems: 'center', ...Alignment.PVxLarge },
  instruction: { color: colors.lightFontColor, lineHeight: 20 },
}));
