import type { FieldValues } from 'react-hook-form';
import { type FlatOrNestedInputProps, toTextInputProps } from '@/components/inputs/inputProps';
import { type HookFormFieldProps, useFormField } from '@/components/inputs/useFormField';
import { GenderPicker } from './GenderPicker';

type Props<Form extends FieldValues> = HookFormFieldProps<Form> & FlatOrNestedInputProps;

export function FormGenderPicker<Form extends FieldValues>({ control, name, rules, ...props }: Props<Form>) {
  const { value, error, onChange, onBlur, ref } = useFormField({ control, name, rules }, '');
  return (
    <GenderPicker
      value={String(value ?? '')}
      onBlur={onBlur}
      {...toTextInputProps(props)}
      ref={ref}
      error={error}
      completionFunction={onChange}
    />
  );
}
