import type { FieldValues } from 'react-hook-form';
import { type InputFieldProps, settingsOf } from './inputSettings';
import { PaperInput } from './PaperInput';
import { type FormInputProps, useFormInput } from './useFormInput';

export type PaperFormInputProps<Form extends FieldValues> = FormInputProps<Form> & InputFieldProps;

/** A `PaperInput` that belongs to a form. A `value` among its settings is shown instead of the form's. */
export function PaperFormInput<Form extends FieldValues>({
  control,
  name,
  rules,
  isCommaSeparator,
  appendValue,
  translateError,
  ...props
}: PaperFormInputProps<Form>) {
  const binding = { control, name, rules, isCommaSeparator, appendValue, translateError };
  const { errorMessage, field, textChangeAction } = useFormInput(binding);
  const settings = settingsOf(props);
  return (
    <PaperInput
      {...settings}
      ref={field.ref}
      hasAsterisk={!!rules?.required}
      error={errorMessage}
      value={settings.value ?? field.value}
      onBlur={(event) => {
        field.onBlur();
        settings.onBlur?.(event);
      }}
      onChangeText={textChangeAction}
    />
  );
}
