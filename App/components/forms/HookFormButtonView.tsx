import type { FieldValues } from 'react-hook-form';
import { type HookFormFieldProps, useFormField } from '@/components/inputs/useFormField';
import { useTranslation } from '@/i18n/translate';
import { FormButtonView, type FormButtonViewProps } from './FormButtonView';

type Picked = { name?: string };

const isPicked = (value: unknown): value is Picked => typeof value === 'object' && value !== null;

const namesOf = (value: unknown) =>
  [value]
    .flat()
    .filter(isPicked)
    .map(({ name }) => name ?? '');

/** Shows what a form field holds. The picker that a tap opens writes into the form. */
export function HookFormButtonView<Form extends FieldValues>({
  name,
  control,
  rules,
  ...row
}: HookFormFieldProps<Form> & Omit<FormButtonViewProps, 'values' | 'error'>) {
  const { t } = useTranslation('formErrors');
  const { value, error } = useFormField({ control, name, rules });
  return <FormButtonView {...row} values={namesOf(value)} error={error && t(error)} />;
}
