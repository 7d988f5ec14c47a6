import type { FieldValues } from 'react-hook-form';
import { PaperInput, type PaperInputProps } from '@/components/inputs/PaperInput';
import { type FormInputProps, useFormInput } from '@/components/inputs/useFormInput';
import { useTranslation } from '@/i18n/translate';

type Props<Form extends FieldValues> = Omit<FormInputProps<Form>, 'translateError'> & { inputField?: PaperInputProps };

/** A `PaperInput` of a form whose rules name their messages by the keys of `formErrors`. It always shows the form's value. */
export function HookFormInput<Form extends FieldValues>({ inputField, ...props }: Props<Form>) {
  const { t } = useTranslation('formErrors');
  const { errorMessage, field, textChangeAction } = useFormInput(props);
  const { ref, onBlur, value } = field;
  return (
    <PaperInput
      {...inputField}
      ref={ref}
      hasAsterisk={!!props.rules?.required}
      error={errorMessage && t(errorMessage)}
      paperInputProps={{ onBlur, ...inputField?.paperInputProps, onChangeText: textChangeAction, value }}
    />
  );
}
