import { useTheme } from '@react-navigation/native';
import type { FieldValues } from 'react-hook-form';
import { View } from 'react-native';
import { CheckablePressable } from '@/components/choice/CheckablePressable';
import { type HookFormFieldProps, useFormField } from '@/components/inputs/useFormField';
import { TextDefault } from '@/components/typography/TextDefault';
import { Alignment } from '@/theme/alignment';
import { createStyleHook } from '@/theme/createStyleHook';

type Props<Form extends FieldValues> = Omit<HookFormFieldProps<Form>, 'rules'> & {
  radioOptions: readonly { label: string; value: string }[];
};

export function HookFormRadioGroup<Form extends FieldValues>({ radioOptions, ...field }: Props<Form>) {
  const { colors } = useTheme();
  const styles = useStyle();
  const { value: selectedValue, onChange } = useFormField(field);
  return (
    <View role="radiogroup" style={styles.group}>
      {radioOptions.map(({ label, value }) => (
        <CheckablePressable
          key={value}
          role="radio"
          checked={value === selectedValue}
          onPress={() => onChange(value)}
          hitSlop={8}
          android_ripple={{ color: colors.lightButtonBackground, borderless: true }}
          style={styles.option}
        >
          <View style={[styles.radioCircle, value === selectedValue && styles.selectedCircle]}>
            {value === selectedValue && <View style={styles.dot} />}
          </View>
          <TextDefault regular medium style={styles.label}>
            {label}
          </TextDefault>
        </CheckablePressable>
      ))}
    </View>
  );
}

const useStyle = createStyleHook(({ colors }) => ({
  group: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  option: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  radioCircle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: colors.radioBtnUnchecked,
  },
  selectedCircle: { borderColor: colors.lightButtonText },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.lightButtonText },
  label: { flexShrink: 1, ...Alignment.MLsmall },
}));
