import { IFieldTypes } from '@/config/AdFormConstants';
import { removeComma } from '@/services/sharedHelpers';
import { normalizeNumberInput } from '@/utils/ValueHelpers';
import {
  type FieldRules,
  type FieldValue,
  type FormFieldSpec,
  type FormModelState,
  isSelectedOptionsValue,
} from './formSpec';

const NUMERIC_KEYBOARDS: readonly unknown[] = ['decimal-pad', 'number-pad', 'numeric', 'phone-pad'];

/** Texts of numeric fields may contain Arabic digits, which have to be normalized. */
export const isNumericField = ({ input }: FormFieldSpec) => NUMERIC_KEYBOARDS.includes(input?.keyboardType);

/** Converts a field's text to the format that servers expect, for example with Western digits and without commas. */
export function normalizeFieldText(field: FormFieldSpec, text: string) {
  const normalized = isNumericField(field) ? normalizeNumberInput(text) : text;
  return field.setValueAs?.(normalized) ?? normalized;
}

export const isEmptyValue = (value: FieldValue) =>
  value === undefined ||
  value === null ||
  value === '' ||
  value === false ||
  (Array.isArray(value) && !value.length) ||
  (isSelectedOptionsValue(value) && !value.dataArray.length);

export const getFieldRules = (field: FormFieldSpec, form: FormModelState): FieldRules => ({
  ...field.rules,
  ...field.getRules?.(form),
});

export function validateField(field: FormFieldSpec, value: FieldValue, rules: FieldRules): string | undefined {
  const { required, min, max, minLength, maxLength, pattern, validate } = rules;
  if (isEmptyValue(value)) return required || undefined;
  if (field.type !== IFieldTypes.INPUT || typeof value !== 'string') return undefined;

  // The length is that of the typed text, as its counter shows it. All else is checked as it will be sent, for example
  // without blanks around it.
  const textToSend = normalizeFieldText(field, value);
  if (!textToSend && !required) return undefined;
  const number = Number(removeComma(textToSend));
  if (min && number < min.value) return min.message;
  if (max && number > max.value) return max.message;
  if (minLength && value.length < minLength.value) return minLength.message;
  if (maxLength && value.length > maxLength.value) return maxLength.message;
  if (pattern && !pattern.value.test(textToSend)) return pattern.message;
  return validate?.(textToSend);
}
