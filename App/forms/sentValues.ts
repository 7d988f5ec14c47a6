import { IFieldTypes } from '@/config/AdFormConstants';
import { removeComma } from '@/services/sharedHelpers';
import { parseNumber } from '@/utils/ValueHelpers';
import { isEmpty, plainText } from './checkField';
import { type Form, isShown } from './Form';
import { entriesOf, type FormFieldSpec, type FormState, isPicked, type SentValue, type SentValues } from './formSpec';

/** What was filled in, as its server is told of it. What is empty says null. */
export function sentBy({ fields, state }: Form, beside: readonly FormFieldSpec[] = []): SentValues {
  // An untouched tick box is sent as "no".
  const unticked = fields.filter((field) => field.type === IFieldTypes.CHECKBOX && isShown(field, state));
  const ticks = unticked.map(({ name }): [string, SentValue] => [name, state.values[name] === true]);
  const all = [...fields, ...beside].flatMap((field) => Object.entries(sentOf(field, state)));
  return Object.fromEntries([...all, ...ticks]);
}

function sentOf(field: FormFieldSpec, form: FormState): SentValues {
  const { name, appendable } = field;
  const value = form.values[name];
  if (value !== false && isEmpty(value)) return { [name]: null };
  if (field.sends) return field.sends(value, form);
  if (typeof value === 'string') return { [name]: plainText(field, value) || null };
  if (isPicked(value)) {
    const ids = value.isConversion ? value.dataArray.map(({ id }) => id) : value.dataArray;
    const amounts = entriesOf(value).flatMap(({ dependent }) => (dependent ? [amountOf(dependent)] : []));
    return { [name]: value.isMulti ? ids : (ids[0] ?? null), ...Object.fromEntries(amounts) };
  }
  if (!appendable || !Array.isArray(value)) return { [name]: value };
  return Object.fromEntries(value.map((row, index) => [`${name}_${index + 1}`, plainText(field, String(row)) || null]));
}

/** The amount typed for an option has a name of its own. */
const amountOf = ({ name, value }: { name: string; value?: string }): [string, SentValue] => [
  name,
  removeComma(parseNumber(value)) ?? '',
];

/** Leaves out what is empty, except where its server has to hear of that. */
export const filledIn = (sent: SentValues, mustHear: (name: string) => boolean = () => false): SentValues =>
  Object.fromEntries(
    Object.entries(sent).filter(([name, value]) => (value !== null && value !== undefined) || mustHear(name)),
  );
