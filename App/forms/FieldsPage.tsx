import type { ReactNode } from 'react';
import { EmptyView } from '@/components/lists/EmptyView';
import { FormFields, FormPage } from './FormPage';
import type { FormStepSpec } from './formSpec';

type Props = { steps: readonly FormStepSpec[]; children?: ReactNode };

/** Sections of fields, below what a page has of its own. */
export function FieldsPage({ steps, children }: Props) {
  const filled = steps.filter(({ fields }) => fields.length > 0);
  return (
    <FormPage>
      {children}
      {filled.map(({ title, fields }) => (
        <FormFields key={fields[0]?.name} title={title} fields={fields} />
      ))}
      {!filled.length && <EmptyView />}
    </FormPage>
  );
}
