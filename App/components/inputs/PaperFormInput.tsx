import type { FieldValues } from 'react-hook-form';
import { type FlatOrNestedInputProps, toTextInputProps } from './inputProps';
import { PaperInput } from './PaperInput';
import { type FormInputProps, useFormInput } from './useFormInput';

export type PaperFormInputProps<Form extends FieldValues> = FormInputProps<Form> & FlatOrNestedInputProps;

/** A `PaperInput` bound to a field of a form. A `value` in its props is shown instead of the form's value. */
export function PaperFormInput<Form extends FieldValues>({
  control,
  name,
  rules,
  isCommaSeparator,
  appendValue,
  translateError,
  translateRuleMessage,
  ...props
}: PaperFormInputProps<Form>) {
  const formProps = { control, name, rules, isCommaSeparator, appendValue, translateError, translateRuleMessage };
  const { errorMessage, field, textChangeAction } = useFormInput(formProps);
  const inputProps = toTextInputProps(props);
  return (
    <PaperInput
      {...inputProps}
      ref={field.ref}
      hasAsterisk={!!rules?.required}
      error={errorMessage}
      value={inputProps.value ?? field.value}
      onBlur={(event) => {
        field.onBlur();
        inputProps.onBlur?.(event);
      }}
      onChangeText={textChangeAction}
    />
  );
}
