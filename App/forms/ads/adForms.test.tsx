import { render, screen } from '@testing-library/react-native';
import { inKit } from '@/components/testing/inKit';
import { IFieldTypes } from '@/config/AdFormConstants';
import { Form, isShown } from '@/forms/Form';
import { FormContext } from '@/forms/FormContext';
import { FormFields, FormPage } from '@/forms/FormPage';
import type { FormFieldSpec, FormStepSpec } from '@/forms/formSpec';
import { type FormTable, isStep } from './lookupFormStep';
import {
  BasicFields,
  CommonFields,
  OptionalFields,
  PriceFrequencyFields,
  SellerInfoFields,
  UploadDocFields,
} from './tables';

const stepsIn = (node: FormTable | FormStepSpec): FormStepSpec[] =>
  isStep(node) ? [node] : Object.values(node).flatMap(stepsIn);
const tables = [BasicFields, CommonFields, OptionalFields, PriceFrequencyFields, SellerInfoFields, UploadDocFields];
const steps = [...new Set(tables.flatMap(stepsIn))];

const open = (fields: readonly FormFieldSpec[]) =>
  new Form(fields, { path: [], isEditing: false, locked: [], options: {} }, () => undefined);
const label = (key: string) => key && `«${key}»`;
const page = (form: Form) =>
  inKit(
    <FormContext value={{ form, label, message: (key) => key, open: () => undefined }}>
      <FormPage>
        <FormFields title="title" fields={form.fields} />
      </FormPage>
    </FormContext>,
  );

test('every section of every form renders with the labels of its fields', () => {
  expect(steps.length).toBeGreaterThan(60);
  for (const { fields } of steps) {
    const form = open(fields);
    render(page(form));
    // Radio rows have no label, and are hidden while they have no options.
    const shown = fields.filter((one) => one.type !== IFieldTypes.RADIO && isShown(one, form.state));
    for (const { label: key } of shown) {
      if (key) screen.getAllByText(new RegExp(`^${label(key)}`), { includeHiddenElements: true });
    }
    screen.unmount();
  }
});
