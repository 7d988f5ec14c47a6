import type { FieldValues } from 'react-hook-form';
import { groupNumber } from './groupNumber';
import { type HookFormFieldProps, useFormField } from './useFormField';

export type FormInputProps<Form extends FieldValues> = HookFormFieldProps<Form> & {
  /** Stores and shows a number with its thousands apart. */
  isCommaSeparator?: boolean;
  /** Turns what is typed into what is stored. */
  appendValue?: (text: string) => string;
  /** An error text of the caller's own in place of the failed rule's message, or what makes one of that. */
  translateError?: string | ((message: string) => string);
};

/** Binds a text input to its field of a form. */
export function useFormInput<Form extends FieldValues>(props: FormInputProps<Form>) {
  const { isCommaSeparator, appendValue, translateError } = props;
  const { onChange, error, value, ...field } = useFormField(props, '');
  const textChangeAction = (text: string) => {
    const stored = isCommaSeparator ? groupNumber(text) : (appendValue?.(text) ?? text);
    if (stored !== undefined) onChange(stored);
  };
  const ownError = typeof translateError === 'function' ? error && translateError(error) : translateError;
  return { errorMessage: ownError || error, field: { ...field, value: String(value ?? '') }, textChangeAction };
}
