import type { ReactNode } from 'react';
import type { FieldValues } from 'react-hook-form';
import { CheckToggle } from '@/components/choice/CheckToggle';
import { type HookFormFieldProps, useFormField } from '@/components/inputs/useFormField';

type Props<Form extends FieldValues> = HookFormFieldProps<Form> & { title?: ReactNode; isOffPlan?: boolean };

/** A `CheckToggle` that is bound to a form field. It doesn't show validation errors. */
export function FormCheckbox<Form extends FieldValues>({ title, isOffPlan, ...field }: Props<Form>) {
  const { value, onChange } = useFormField(field, false);
  return (
    <CheckToggle
      checkTitle={title}
      selectedFilter={!!value}
      isOffPlan={isOffPlan}
      checkAction={() => onChange(!value)}
    />
  );
}
