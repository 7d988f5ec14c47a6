import { IFieldTypes } from '@/config/AdFormConstants';
import { removeComma } from '@/services/sharedHelpers';
import { normalizeNumberInput } from '@/utils/ValueHelpers';
import { type FormModel, isFieldVisible } from './FormModel';
import {
  type FormFieldSpec,
  type FormModelState,
  type FormPayload,
  getSelectedIds,
  getSelectedOptions,
  isSelectedOptionsValue,
  type PayloadValue,
  type SelectedOptionsValue,
} from './formSpec';
import { isEmptyValue, normalizeFieldText } from './validateField';

/** Converts the form's values to request parameters. Empty fields are null. */
export function toFormPayload({ fields, state }: FormModel, extraFields: readonly FormFieldSpec[] = []): FormPayload {
  // Checkboxes that were never touched are sent as false.
  const checkboxes = fields.filter((field) => field.type === IFieldTypes.CHECKBOX && isFieldVisible(field, state));
  const checkboxValues = checkboxes.map(({ name }): [string, PayloadValue] => [name, state.values[name] === true]);
  const parameters = [...fields, ...extraFields].flatMap((field) => Object.entries(toParameters(field, state)));
  return Object.fromEntries([...parameters, ...checkboxValues]);
}

/** Converts a field's value to request parameters, usually one with the field's name. */
function toParameters(field: FormFieldSpec, form: FormModelState): FormPayload {
  const { name } = field;
  const value = form.values[name];
  if (value !== false && isEmptyValue(value)) return { [name]: null };
  if (field.toPayload) return field.toPayload(value, form);
  if (typeof value === 'string') return { [name]: normalizeFieldText(field, value) || null };
  if (isSelectedOptionsValue(value)) return toSelectionParameters(name, value);
  if (!field.appendable || !Array.isArray(value)) return { [name]: value };
  // A field with several rows, such as phone numbers, has a parameter for each row: "phone_1", "phone_2".
  return Object.fromEntries(
    value.map((row, index) => [`${name}_${index + 1}`, normalizeFieldText(field, String(row)) || null]),
  );
}

/**
 * Some options have an amount that the user enters, such as the percentage of a commission: it has its own parameter.
 */
function toSelectionParameters(name: string, value: SelectedOptionsValue): FormPayload {
  const ids = getSelectedIds(value);
  const parameters: Record<string, PayloadValue> = { [name]: value.isMulti ? ids : (ids[0] ?? null) };
  for (const { dependent: amount } of getSelectedOptions(value))
    if (amount) parameters[amount.name] = removeComma(normalizeNumberInput(amount.value)) ?? '';
  return parameters;
}

/** Leaves out empty values, except those that the server needs to clear a field. */
export const omitEmptyValues = (
  payload: FormPayload,
  isNeededWhenEmpty: (name: string) => boolean = () => false,
): FormPayload =>
  Object.fromEntries(
    Object.entries(payload).filter(
      ([name, value]) => (value !== null && value !== undefined) || isNeededWhenEmpty(name),
    ),
  );
