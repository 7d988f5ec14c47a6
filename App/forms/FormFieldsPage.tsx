import type { ReactNode } from 'react';
import { EmptyView } from '@/components/lists/EmptyView';
import { FormFields, FormPageScrollView } from './FormPageScrollView';
import type { FormStepSpec } from './formSpec';

type Props = { steps: readonly FormStepSpec[]; children?: ReactNode };

export function FormFieldsPage({ steps, children }: Props) {
  const nonEmptySteps = steps.filter(({ fields }) => fields.length > 0);
  return (
    <FormPageScrollView>
      {children}
      {nonEmptySteps.map(({ title, fields }) => (
        <FormFields key={fields[0]?.name} title={title} fields={fields} />
      ))}
      {!nonEmptySteps.length && <EmptyView />}
    </FormPageScrollView>
  );
}
