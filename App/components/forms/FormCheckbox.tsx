import type { ReactNode } from 'react';
import type { FieldValues } from 'react-hook-form';
import { CheckToggle } from '@/components/choice/CheckToggle';
import { type HookFormFieldProps, useFormField } from '@/components/inputs/useFormField';

type Props<Form extends FieldValues> = HookFormFieldProps<Form> & { title?: ReactNode; isOffPlan?: boolean };

/** A `CheckToggle` of a form. A failed rule stops the form without a message here. */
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
