import { useTheme } from '@react-navigation/native';
import { View } from 'react-native';
import { mirrored } from '@/components/icons/mirrored';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { ErrorLine } from '@/components/inputs/ErrorLine';
import { Spinner } from '@/components/loaders/Spinner';
import { Touch } from '@/components/Touch';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { Metrics } from '@/theme/metrics';
import { themedStyles } from '@/theme/themedStyles';

type Props = {
  title: string;
  values?: readonly string[];
  error?: string;
  disabled?: boolean;
  busy?: boolean;
  onPress: () => void;
};

/** A row with a filter's title and selected options. Pressing it opens the list of options. */
export function FilterEmptyCardView({ title, values = [], error, disabled = false, busy = false, onPress }: Props) {
  const { colors } = useTheme();
  const styles = useStyle();
  return (
    <View style={styles.row}>
      <Touch
        aria-busy={busy}
        disabled={disabled || busy}
        onPress={onPress}
        style={[styles.touch, disabled && styles.off]}
      >
        <View style={styles.texts}>
          <TextDefault bold link numberOfLines={1} style={!!error && styles.wrong}>
            {title}
          </TextDefault>
          {values.length > 0 && (
            <TextDefault description numberOfLines={1} forceRTL={false} style={styles.values}>
              {values.join(', ')}
            </TextDefault>
          )}
        </View>
        {busy ? (
          <Spinner animating style={styles.spinner} />
        ) : (
          <VectorIcon name="arrow_right" size={Metrics.icons.tiny} color={colors.lightFontColor} style={mirrored} />
        )}
      </Touch>
      {!!error && <ErrorLine text={error} />}
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  row: { borderBottomWidth: Metrics.thinHorizontalLineHeight, borderColor: colors.horizontalLineLight },
  touch: { minHeight: 52, flexDirection: 'row', alignItems: 'center', ...Alignment.PVxSmall },
  off: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  values: { color: colors.lightFontColor },
  wrong: { color: colors.errorBox },
  spinner: { width: Metrics.icons.small },
}));
