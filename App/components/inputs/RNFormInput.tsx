import type { FieldValues } from 'react-hook-form';
import { RNInput, type RNInputProps } from './RNInput';
import { type FormInputProps, useFormInput } from './useFormInput';

export function RNFormInput<Form extends FieldValues>({
  inputField,
  ...props
}: FormInputProps<Form> & { inputField?: RNInputProps }) {
  const { errorMessage, field, textChangeAction } = useFormInput(props);
  const { ref, onBlur, value } = field;
  return (
    <RNInput
      {...inputField}
      ref={ref}
      error={errorMessage}
      RNInputProps={{ value, onBlur, ...inputField?.RNInputProps, onChangeText: textChangeAction }}
    />
  );
}
