import { View } from 'react-native';
import { CheckablePressable } from '@/components/choice/CheckablePressable';
import { FieldErrorText } from '@/components/inputs/FieldErrorText';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';
import { scaleByFontScale } from '@/theme/scaleByFontScale';
import { toSelectedOption } from './FormModel';
import { useFieldProps, useFormModelContext, useFormSelector } from './FormModelContext';
import { getFieldOptions, getFormOptionName } from './fieldOptions';
import { type FormFieldSpec, getSelectedId, toSelectedOptionsValue } from './formSpec';

export function RadioRow({ field }: { field: FormFieldSpec }) {
  const { form } = useFormModelContext();
  const styles = useStyle();
  const { title, value, error, disabled, change } = useFieldProps(field);
  // Re-renders the row when option lists load. Select `state.options` rather than this field's options, which are a new
  // array on each call.
  useFormSelector(({ state }) => state.options);
  const options = getFieldOptions(field, form.state) ?? [];
  if (!options.length) return null;
  return (
    <View>
      <View role="radiogroup" style={styles.tags}>
        {options.map((option) => {
          const checked = String(option.id) === String(getSelectedId(value));
          return (
            <CheckablePressable
              key={option.id}
              role="radio"
              checked={checked}
              disabled={disabled}
              hitSlop={5}
              onPress={() => change(toSelectedOptionsValue([toSelectedOption(field, option, title)]))}
              style={[styles.tag, checked && styles.selected, disabled && styles.locked]}
            >
              <TextDefault description style={checked ? styles.selectedText : styles.text}>
                {getFormOptionName(option)}
              </TextDefault>
            </CheckablePressable>
          );
        })}
      </View>
      {!!error && <FieldErrorText text={error} />}
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10, ...Alignment.PVmedium },
  tag: {
    minHeight: scaleByFontScale(36),
    justifyContent: 'center',
    borderRadius: scaleByFontScale(18),
    borderWidth: 1,
    borderColor: colors.lightBorder,
    ...Alignment.PHmedium,
  },
  selected: { borderColor: colors.primary, backgroundColor: colors.lightButtonBackground },
  locked: { opacity: 0.5 },
  text: { color: colors.lightFontColor },
  selectedText: { color: colors.lightButtonText },
}));
