import { type Control, useFormState } from 'react-hook-form';
import { View } from 'react-native';
import { groupNumber } from '@/components/inputs/groupNumber';
import { PaperFormInput } from '@/components/inputs/PaperFormInput';
import { t } from '@/i18n/translate';
import { Alignment } from '@/theme/alignment';
import { themedStyles } from '@/theme/themedStyles';
import { parseArabic } from '@/utils/ValueHelpers';
import { type Range, rangeError, type Typed } from './ranges';

type Props = { range: Range; control: Control<Typed> };

/** The least and the most of an amount, side by side. */
export function FilterInput({ range, control }: Props) {
  const styles = useStyle();
  const { isSubmitted } = useFormState({ control });
  return (
    <View style={styles.pair}>
      {range.map(({ key, title }) => (
        <PaperFormInput
          key={key}
          control={control}
          name={key}
          rules={{
            // Either field can put the other right.
            deps: isSubmitted ? range.map((field) => field.key) : undefined,
            validate: (_, typed) => rangeError(key, range, typed),
          }}
          appendValue={(text) => groupNumber(parseArabic(text)) ?? text}
          inputField={{
            mainContainerProps: styles.field,
            paperInputProps: {
              label: t(`filterScreen:${title}`),
              keyboardType: 'decimal-pad',
              returnKeyType: 'done',
              textContentType: 'none',
            },
          }}
        />
      ))}
    </View>
  );
}

const useStyle = themedStyles(() => ({
  pair: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 20, ...Alignment.PVxSmall },
  field: { flex: 1 },
}));
