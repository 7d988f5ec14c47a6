import { View } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';

type Props = {
  /** Places the text after the input instead of before it. */
  isSuffix?: boolean;
  children: string;
};

/** Fixed text next to an input, such as a country code, with a divider between them. */
export function InputAffix({ isSuffix = false, children }: Props) {
  const styles = useStyle();
  return (
    <View style={isSuffix ? styles.suffix : styles.prefix}>
      <TextDefault link forceRTL={false} style={styles.text}>
        {children}
      </TextDefault>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  prefix: { borderRightWidth: 1, borderColor: colors.lightFontColor, ...Alignment.PRxSmall, ...Alignment.MRxSmall },
  suffix: { borderLeftWidth: 1, borderColor: colors.lightFontColor, ...Alignment.PLxSmall, ...Alignment.MLxSmall },
  text: { color: colors.lightFontColor, writingDirection: 'ltr' },
}));
