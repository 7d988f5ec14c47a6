import type { FieldValues } from 'react-hook-form';
import { PaperInput, type PaperInputProps } from './PaperInput';
import { type FormInputProps, useFormInput } from './useFormInput';

export type PaperFormInputProps<Form extends FieldValues> = FormInputProps<Form> & { inputField?: PaperInputProps };

/** A `PaperInput` that belongs to a form. A `value` among its settings is shown instead of the form's. */
export function PaperFormInput<Form extends FieldValues>({ inputField, ...props }: PaperFormInputProps<Form>) {
  const { errorMessage, field, textChangeAction } = useFormInput(props);
  const { ref, onBlur, value } = field;
  return (
    <PaperInput
      {...inputField}
      ref={ref}
      hasAsterisk={!!props.rules?.required}
      error={errorMessage}
      paperInputProps={{
        value,
        ...inputField?.paperInputProps,
        onBlur: (event) => {
          onBlur();
          inputField?.paperInputProps?.onBlur?.(event);
        },
        onChangeText: textChangeAction,
      }}
    />
  );
}
