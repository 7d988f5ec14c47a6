import { View } from 'react-native';
import { Choice } from '@/components/choice/Choice';
import { ErrorLine } from '@/components/inputs/ErrorLine';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { forText } from '@/theme/forText';
import { themedStyles } from '@/theme/themedStyles';
import { entryOf } from './Form';
import { useFormParts, useFormState, useRow } from './FormContext';
import { nameOfOption, optionsOf } from './fieldOptions';
import { type FormFieldSpec, pick, pickedId } from './formSpec';

export function TagsRow({ field }: { field: FormFieldSpec }) {
  const { form } = useFormParts();
  const styles = useStyle();
  const { title, value, error, disabled, change } = useRow(field);
  // Renders again when option lists load. `useFormState` can't return `options` itself: it is a new array on each call.
  useFormState(({ state }) => state.options);
  const options = optionsOf(field, form.state) ?? [];
  if (!options.length) return null;
  return (
    <View>
      <View role="radiogroup" style={styles.tags}>
        {options.map((option) => {
          const checked = String(option.id) === String(pickedId(value));
          return (
            <Choice
              key={option.id}
              role="radio"
              checked={checked}
              disabled={disabled}
              hitSlop={5}
              onPress={() => change(pick([entryOf(field, option, title)]))}
              style={[styles.tag, checked && styles.chosen, disabled && styles.locked]}
            >
              <TextDefault description style={checked ? styles.chosenText : styles.text}>
                {nameOfOption(option)}
              </TextDefault>
            </Choice>
          );
        })}
      </View>
      {!!error && <ErrorLine text={error} />}
    </View>
  );
}

const useStyle = themedStyles(({ colors }) => ({
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10, ...Alignment.PVmedium },
  tag: {
    minHeight: forText(36),
    justifyContent: 'center',
    borderRadius: forText(18),
    borderWidth: 1,
    borderColor: colors.lightBorder,
    ...Alignment.PHmedium,
  },
  chosen: { borderColor: colors.primary, backgroundColor: colors.lightButtonBackground },
  locked: { opacity: 0.5 },
  text: { color: colors.lightFontColor },
  chosenText: { color: colors.lightButtonText },
}));
