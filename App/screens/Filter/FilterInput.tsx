import { type Control, useFormState } from 'react-hook-form';
import { View } from 'react-native';
import { PaperFormInput } from '@/components/inputs/PaperFormInput';
import type { BackEndId } from '@/config/BackEnds';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { formatRangeInput, getRangeFields, type RangeInputValues, rangeError } from './rangeFields';

type Props = {
  /** The search parameter of a ZelNext back end, or the filter's name on the main site. */
  fieldName?: string;
  zelNextCategory?: BackEndId;
  control: Control<RangeInputValues>;
};

/** Two fields for the minimum and maximum of a number, such as the price. */
export function FilterInput({ fieldName = '', zelNextCategory, control }: Props) {
  const styles = useStyle();
  const { isSubmitted } = useFormState({ control });
  const range = getRangeFields(fieldName, zelNextCategory);
  if (!range) return null;
  return (
    <View style={styles.inputRow}>
      {range.map(({ key, title }) => (
        <PaperFormInput
          key={key}
          control={control}
          name={key}
          rules={{
            // Once errors are shown, each change validates both fields, because it can make the other one valid.
            deps: isSubmitted ? range.map((field) => field.key) : undefined,
            validate: (_, values) => rangeError(key, range, values),
          }}
          appendValue={(text) => formatRangeInput(key, text)}
          mainContainerProps={styles.field}
          label={t(`filterScreen:${title}`)}
          keyboardType="decimal-pad"
          returnKeyType="done"
          textContentType="none"
        />
      ))}
    </View>
  );
}

const useStyle = createStyleHook(() => ({
  inputRow: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 20, ...Alignment.PVxSmall },
  field: { flex: 1 },
}));
