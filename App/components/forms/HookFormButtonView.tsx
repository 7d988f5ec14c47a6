import type { FieldValues } from 'react-hook-form';
import { type HookFormFieldProps, useFormField } from '@/components/inputs/useFormField';
import { useTranslation } from '@/i18n/translate';
import { FormButtonView, type FormButtonViewProps } from './FormButtonView';

type Option = { name?: string };

const isOption = (value: unknown): value is Option => typeof value === 'object' && value !== null;

/** Returns the names of the selected options. The form stores one option, or a list of them. */
function getNames(value: unknown) {
  return [value]
    .flat()
    .filter(isOption)
    .map(({ name }) => name ?? '');
}

/** A `FormButtonView` that shows the value of a form field. `onTapped` has to open a picker that updates the field. */
export function HookFormButtonView<Form extends FieldValues>({
  name,
  control,
  rules,
  ...row
}: HookFormFieldProps<Form> & Omit<FormButtonViewProps, 'values' | 'error'>) {
  const { t } = useTranslation('formErrors');
  const { value, error } = useFormField({ control, name, rules });
  return <FormButtonView {...row} values={getNames(value)} error={error && t(error)} />;
}
