import { IFieldTypes } from '@/config/AdFormConstants';
import { removeComma } from '@/services/sharedHelpers';
import { parseNumber } from '@/utils/ValueHelpers';
import { isEmpty, plainText } from './checkField';
import { type Form, isShown } from './Form';
import { entriesOf, type FormFieldSpec, type FormState, isPicked, type SentValue, type SentValues } from './formSpec';

/** Converts the form's values to request parameters. Empty fields are null. */
export function sentBy({ fields, state }: Form, extraFields: readonly FormFieldSpec[] = []): SentValues {
  // Checkboxes that were never touched are sent as false.
  const checkboxes = fields.filter((field) => field.type === IFieldTypes.CHECKBOX && isShown(field, state));
  const checkboxValues = checkboxes.map(({ name }): [string, SentValue] => [name, state.values[name] === true]);
  const parameters = [...fields, ...extraFields].flatMap((field) => Object.entries(toParameters(field, state)));
  return Object.fromEntries([...parameters, ...checkboxValues]);
}

function toParameters(field: FormFieldSpec, form: FormState): SentValues {
  const { name, appendable } = field;
  const value = form.values[name];
  if (value !== false && isEmpty(value)) return { [name]: null };
  if (field.sends) return field.sends(value, form);
  if (typeof value === 'string') return { [name]: plainText(field, value) || null };
  if (isPicked(value)) {
    const ids = value.isConversion ? value.dataArray.map(({ id }) => id) : value.dataArray;
    const amounts = entriesOf(value).flatMap(({ dependent }) => (dependent ? [toAmountParameter(dependent)] : []));
    return { [name]: value.isMulti ? ids : (ids[0] ?? null), ...Object.fromEntries(amounts) };
  }
  if (!appendable || !Array.isArray(value)) return { [name]: value };
  return Object.fromEntries(value.map((row, index) => [`${name}_${index + 1}`, plainText(field, String(row)) || null]));
}

const toAmountParameter = ({ name, value }: { name: string; value?: string }): [string, SentValue] => [
  name,
  removeComma(parseNumber(value)) ?? '',
];

/** Leaves out empty values, except those that the server needs to clear a field. */
export const filledIn = (payload: SentValues, isNeededWhenEmpty: (name: string) => boolean = () => false): SentValues =>
  Object.fromEntries(
    Object.entries(payload).filter(
      ([name, value]) => (value !== null && value !== undefined) || isNeededWhenEmpty(name),
    ),
  );
