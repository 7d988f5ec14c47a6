import { View } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';

type Props = {
  /** Places the text after the input instead of before it. */
  behind?: boolean;
  children: string;
};

/** Fixed text next to an input, such as a country code, with a divider between them. */
export function InputAffix({ behind = false, children }: Props) {
  const styles = useStyle();
  return (
    <View style={behind ? styles.behind : styles.before}>
      <TextDefault link forceRTL={false} style={styles.text}>
        {children}
      </TextDefault>
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  before: { borderRightWidth: 1, borderColor: colors.lightFontColor, ...Alignment.PRxSmall, ...Alignment.MRxSmall },
  behind: { borderLeftWidth: 1, borderColor: colors.lightFontColor, ...Alignment.PLxSmall, ...Alignment.MLxSmall },
  text: { color: colors.lightFontColor, writingDirection: 'ltr' },
}));
