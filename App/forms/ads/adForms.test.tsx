import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { withAppProviders } from '@/components/testing/withAppProviders';
import { IFieldTypes } from '@/config/AdFormConstants';
import { FormModel, isFieldVisible } from '@/forms/FormModel';
import { FormModelContext } from '@/forms/FormModelContext';
import { FormFields, FormPageScrollView } from '@/forms/FormPageScrollView';
import type { FormFieldSpec, FormStepSpec } from '@/forms/formSpec';
import {
  BasicFields,
  CommonFields,
  OptionalFields,
  PriceFrequencyFields,
  SellerInfoFields,
  UploadDocFields,
} from './formSteps';
import { type FormStepTree, isFormStep } from './lookupFormStep';
import { carDocumentFields } from './vehicleForms';

beforeEach(() => void jest.useFakeTimers());

const stepsIn = (node: FormStepTree | FormStepSpec): FormStepSpec[] =>
  isFormStep(node) ? [node] : Object.values(node).flatMap(stepsIn);
const tables = [BasicFields, CommonFields, OptionalFields, PriceFrequencyFields, SellerInfoFields, UploadDocFields];
const steps = [...new Set(tables.flatMap(stepsIn))];

const open = (fields: readonly FormFieldSpec[]) =>
  new FormModel(fields, { path: [], isEditing: false, lockedFields: [], options: {} }, () => undefined);
const label = (key: string) => key && `«${key}»`;
const page = (form: FormModel) =>
  withAppProviders(
    <FormModelContext value={{ form, label, message: (key) => key, openPicker: () => undefined }}>
      <FormPageScrollView>
        <FormFields title="title" fields={form.fields} />
      </FormPageScrollView>
    </FormModelContext>,
  );

test('every section of every form renders with the labels of its fields', () => {
  expect(steps.length).toBeGreaterThan(60);
  for (const { fields } of steps) {
    const form = open(fields);
    render(page(form));
    // Radio rows have no label, and are hidden while they have no options.
    const labelledFields = fields.filter(
      (field) => field.type !== IFieldTypes.RADIO && isFieldVisible(field, form.state),
    );
    for (const { label: key } of labelledFields) {
      if (key) screen.getAllByText(new RegExp(`^${label(key)}`), { includeHiddenElements: true });
    }
    screen.unmount();
  }
});

test('a page that opens with an invalid field scrolls to it as soon as its position is known', () => {
  const fields = carDocumentFields.filter(({ name }) => name === 'insuranceTypeId');
  const form = open(fields);
  form.check(fields);
  render(page(form));
  act(() => jest.runAllTimers());
  const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance;
  expect(scrollTo).not.toHaveBeenCalled();
  fireEvent(screen.getByRole('button'), 'layout', { nativeEvent: { layout: { y: 500 } } });
  expect(scrollTo).toHaveBeenCalledWith({ y: 480 });
});
