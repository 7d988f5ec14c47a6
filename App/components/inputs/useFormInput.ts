import type { FieldValues } from 'react-hook-form';
import { formatNumberInput } from './formatNumberInput';
import { type HookFormFieldProps, useFormField } from './useFormField';

export type FormInputProps<Form extends FieldValues> = HookFormFieldProps<Form> & {
  /** Formats the value as a number with thousands separators. */
  isCommaSeparator?: boolean;
  /** Converts the typed text to the value that the form stores. Ignored if `isCommaSeparator` is set. */
  appendValue?: (text: string) => string;
  /** An error message to show instead of the failed validation rule's, even while the value is valid. */
  translateError?: string;
  /** Translates the message of the failed validation rule. */
  translateRuleMessage?: (message: string) => string;
};

/** Binds a text input to a form field: returns its value, its change handler and the error message to show. */
export function useFormInput<Form extends FieldValues>(props: FormInputProps<Form>) {
  const { isCommaSeparator, appendValue: convertText, translateError: ownErrorMessage, translateRuleMessage } = props;
  const { onChange, error: ruleMessage, value, ...field } = useFormField(props, '');
  const textChangeAction = (text: string) => {
    const newValue = isCommaSeparator ? formatNumberInput(text) : (convertText?.(text) ?? text);
    // Ignores text that isn't a number.
    if (newValue !== undefined) onChange(newValue);
  };
  const translatedMessage = ruleMessage && translateRuleMessage?.(ruleMessage);
  return {
    errorMessage: ownErrorMessage || translatedMessage || ruleMessage,
    field: { ...field, value: String(value ?? '') },
    textChangeAction,
  };
}
