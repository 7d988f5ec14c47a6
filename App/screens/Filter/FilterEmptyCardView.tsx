import { useTheme } from '@react-navigation/native';
import { View } from 'react-native';
import { mirroredInRTL } from '@/components/icons/mirroredInRTL';
import { VectorIcon } from '@/components/icons/VectorIcon';
import { FieldErrorText } from '@/components/inputs/FieldErrorText';
import { Spinner } from '@/components/loaders/Spinner';
import { Touchable } from '@/components/Touchable';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { Metrics } from '@/theme/metrics';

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
      <Touchable
        aria-busy={busy}
        disabled={disabled || busy}
        onPress={onPress}
        style={[styles.touch, disabled && styles.disabled]}
      >
        <View style={styles.texts}>
          <TextDefault bold link numberOfLines={1} style={!!error && styles.errorText}>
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
          <VectorIcon
            name="arrow_right"
            size={Metrics.icons.tiny}
            color={colors.lightFontColor}
            style={mirroredInRTL}
          />
        )}
      </Touchable>
      {!!error && <FieldErrorText text={error} />}
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  row: { borderBottomWidth: Metrics.thinHorizontalLineHeight, borderColor: colors.horizontalLineLight },
  touch: { minHeight: 52, flexDirection: 'row', alignItems: 'center', ...Alignment.PVxSmall },
  disabled: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  values: { color: colors.lightFontColor },
  errorText: { color: colors.errorBox },
  spinner: { width: Metrics.icons.small },
}));
