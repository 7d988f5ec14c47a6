import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { SwitchControl } from '@/components/choice/SwitchControl';
import { type HookFormFieldProps, useFormField } from '@/components/inputs/useFormField';
import { TextDefault } from '@/components/typography/TextDefault';
import { hideFromScreenReader } from '@/platform/screenReader';
import { Fonts } from '@/theme/fonts';

type Props<Form extends FieldValues> = Omit<HookFormFieldProps<Form>, 'rules'> & { title: string; disabled?: boolean };

export function HookFormSwitchButton<Form extends FieldValues>({ title, disabled, ...field }: Props<Form>) {
  const { value, onChange } = useFormField(field);
  return (
    <View style={styles.row}>
      {/* The switch has the same name. */}
      <TextDefault {...hideFromScreenReader(true)} medium style={styles.title}>
        {title}
      </TextDefault>
      <SwitchControl label={title} value={!!value} disabled={disabled} onValueChange={onChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1, ...Fonts.style.regular },
});
