import type { FieldValues } from 'react-hook-form';
import type { PaperInputProps } from '@/components/inputs/PaperInput';
import { type HookFormFieldProps, useFormField } from '@/components/inputs/useFormField';
import { GenderPicker } from './GenderPicker';

type Props<Form extends FieldValues> = HookFormFieldProps<Form> & { inputField?: PaperInputProps };

export function FormGenderPicker<Form extends FieldValues>({ inputField, ...props }: Props<Form>) {
  const { value, error, onChange, onBlur, ref } = useFormField(props, '');
  return (
    <GenderPicker
      ref={ref}
      inputField={{
        ...inputField,
        error,
        paperInputProps: { value: String(value ?? ''), onBlur, ...inputField?.paperInputProps },
      }}
      completionFunction={onChange}
    />
  );
}
