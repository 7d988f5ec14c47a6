import type { FieldValues } from 'react-hook-form';
import { type FlatOrNestedInputProps, toTextInputProps } from '@/components/inputs/inputProps';
import { PaperFormInput } from '@/components/inputs/PaperFormInput';
import type { FormInputProps } from '@/components/inputs/useFormInput';
import { useTranslation } from '@/i18n/translate';

type Props<Form extends FieldValues> = Omit<FormInputProps<Form>, 'translateRuleMessage'> &
  Pick<FlatOrNestedInputProps, 'inputField'>;

/**
 * A `PaperFormInput` that is bound to a form field. The messages in its validation rules are translation keys of
 * `formErrors`.
 */
export function HookFormInput<Form extends FieldValues>({ inputField = {}, ...props }: Props<Form>) {
  const { t } = useTranslation('formErrors');
  // Always shows the form's value, even if `inputField` contains a `value`.
  const inputProps = { ...toTextInputProps(inputField), value: undefined };
  return <PaperFormInput {...props} {...inputProps} translateRuleMessage={t} />;
}
