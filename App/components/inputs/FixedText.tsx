import { View } from 'react-native';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';

type Props = {
  /** It stands behind what is typed. */
  behind?: boolean;
  children: string;
};

/** A short text that is not typed, such as a country code; a line parts it from what is. */
export function FixedText({ behind = false, children }: Props) {
  const styles = useStyle();
  return (
    <View style={behind ? styles.behind : styles.before}>
      <TextDefault link forceRTL={false} style={styles.text}>
        {children}
      </TextDefault>
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  before: { borderRightWidth: 1, borderColor: colors.lightFontColor, ...Alignment.PRxSmall, ...Alignment.MRxSmall },
  behind: { borderLeftWidth: 1, borderColor: colors.lightFontColor, ...Alignment.PLxSmall, ...Alignment.MLxSmall },
  text: { color: colors.lightFontColor, writingDirection: 'ltr' },
}));
