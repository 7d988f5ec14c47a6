import type { FieldValues } from 'react-hook-form';
import { type FlatOrNestedInputProps, toTextInputProps } from '@/components/inputs/inputProps';
import { PaperFormInput } from '@/components/inputs/PaperFormInput';
import type { FormInputProps } from '@/components/inputs/useFormInput';
import { useTranslation } from '@/i18n/translate';

type Props<Form extends FieldValues> = Omit<FormInputProps<Form>, 'translateError'> &
  Pick<FlatOrNestedInputProps, 'inputField'>;

/**
 * A `PaperFormInput` that is bound to a form field. The messages in its validation rules are translation keys of
 * `formErrors`.
 */
export function HookFormInput<Form extends FieldValues>({ inputField = {}, ...props }: Props<Form>) {
  const { t } = useTranslation('formErrors');
  return <PaperFormInput {...props} {...toTextInputProps(inputField)} value={undefined} translateError={t} />;
}
