import { View } from 'react-native';
import { Choice } from '@/components/choice/Choice';
import { ErrorLine } from '@/components/inputs/ErrorLine';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { forText } from '@/theme/forText';
import { themedStyles } from '@/theme/themedStyles';
import { entryOf, isLocked } from './Form';
import { useFormParts, useFormState } from './FormContext';
import { nameOfOption, optionsOf } from './fieldOptions';
import { type FormFieldSpec, pick, pickedId } from './formSpec';

/** A few options side by side, one of them chosen. */
export function TagsRow({ field }: { field: FormFieldSpec }) {
  const { form, label, message } = useFormParts();
  const styles = useStyle();
  const { name, inputField } = field.props;
  const chosen = useFormState(({ state }) => pickedId(state.values[name]));
  const error = useFormState(({ errors }) => errors[name]);
  const locked = useFormState(({ state }) => isLocked(field, state));
  // The lists themselves stay the same objects.
  useFormState(({ state }) => state.options);
  const options = optionsOf(field, form.state) ?? [];
  if (!options.length) return null;
  return (
    <View>
      <View role="radiogroup" style={styles.tags}>
        {options.map((option) => {
          const checked = String(option.id) === String(chosen);
          return (
            <Choice
              key={option.id}
              role="radio"
              checked={checked}
              disabled={locked}
              hitSlop={5}
              onPress={() =>
                form.change(name, pick([entryOf(field, option, label(inputField?.paperInputProps?.label ?? ''))]))
              }
              style={[styles.tag, checked && styles.chosen, locked && styles.locked]}
            >
              <TextDefault description style={checked ? styles.chosenText : styles.text}>
                {nameOfOption(option)}
              </TextDefault>
            </Choice>
          );
        })}
      </View>
      {!!error && <ErrorLine text={message(error)} />}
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
