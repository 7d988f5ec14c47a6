import type { FieldValues } from 'react-hook-form';
import { formatNumberInput } from './formatNumberInput';
import { type HookFormFieldProps, useFormField } from './useFormField';

export type FormInputProps<Form extends FieldValues> = HookFormFieldProps<Form> & {
  /** Formats the value as a number with thousands separators. */
  isCommaSeparator?: boolean;
  /** Converts the typed text to the value that the form stores. Ignored if `isCommaSeparator` is set. */
  appendValue?: (text: string) => string;
  /**
   * Replaces the message of the failed validation rule: either a fixed text, or a function that translates the rule's
   * message.
   */
  translateError?: string | ((message: string) => string);
};

export function useFormInput<Form extends FieldValues>(props: FormInputProps<Form>) {
  const { isCommaSeparator, appendValue, translateError } = props;
  const { onChange, error, value, ...field } = useFormField(props, '');
  const textChangeAction = (text: string) => {
    const newValue = isCommaSeparator ? formatNumberInput(text) : (appendValue?.(text) ?? text);
    if (newValue !== undefined) onChange(newValue);
  };
  const getErrorMessage = () => {
    // A fixed text is also shown while the value is valid: it can be an error that the server has reported.
    if (typeof translateError === 'string') return translateError || error;
    return (error && translateError?.(error)) || error;
  };
  return { errorMessage: getErrorMessage(), field: { ...field, value: String(value ?? '') }, textChangeAction };
}
