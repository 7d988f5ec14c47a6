import { today } from '@/components/pickers/dates';
import { type FieldType, IFieldTypes } from '@/config/AdFormConstants';
import type { FormFile } from '@/services/records/posting';
import { isEqual } from '@/store/selectors/isEqual';
import { isEmpty } from './checkField';
import { nameOfOption, optionsOf } from './fieldOptions';
import { type FormFieldSpec, type FormState, type FormValue, filesOf, isPicked, rangeOf } from './formSpec';

export interface Change {
  from?: FormValue;
  to?: FormValue;
}
export type Changes = Readonly<Record<string, Change>>;

/** Compares options by id, because their names depend on the language. */
const toComparable = (value: FormValue) =>
  isPicked(value)
    ? value.dataArray.map((option) =>
        typeof option === 'object' ? [option.id, option.dependent?.value, option.coordinates].join() : String(option),
      )
    : value;

export const saysSame = (first: FormValue, second: FormValue) =>
  isEqual(toComparable(first), toComparable(second)) || (isEmpty(first) && isEmpty(second));

/** Applies a stored change to the current value of a field. Returns undefined if the change isn't possible any more. */
export function madeAgain(change: Change, currentValue: FormValue, field: FormFieldSpec | undefined, form: FormState) {
  const value = mergeWithCurrentValue(change, currentValue, form);
  if (!field || isEmpty(value)) return value;
  if (!hasFieldType(field, value)) return undefined;
  const start = field.type === IFieldTypes.DATE ? rangeOf(value)?.[0] : undefined;
  // A new offer can't start in the past.
  if (!form.isEditing && start && start < today()) return undefined;
  return isPicked(value) && value.isConversion ? keepOfferedOptions(value, field, form) : value;
}

const VALUE_TYPES: Record<FieldType, string> = {
  input: 'string',
  checkbox: 'boolean',
  switch: 'boolean',
  button: 'choice',
  radio: 'choice',
  upload: 'object',
  date: 'object',
};

/** Whether a stored value still has the type that the field needs: an update of the app may have changed it. */
const hasFieldType = ({ type, appendable }: FormFieldSpec, value: FormValue) =>
  (isPicked(value) ? 'choice' : typeof value) === (appendable ? 'object' : VALUE_TYPES[type]);

/**
 * Combines a stored change with an ad that has been edited elsewhere since: newer values win, and files that were added
 * to the ad or removed from it stay so.
 */
function mergeWithCurrentValue({ from, to }: Change, currentValue: FormValue, { isEditing }: FormState): FormValue {
  const [before = [], current = []] = [from, currentValue].map((value) => filesOf(value).filter(({ id }) => id));
  if (!before.length && !current.length) {
    const isKnown = isEmpty(currentValue) || saysSame(currentValue, from) || saysSame(currentValue, to);
    return isEditing && !isKnown ? undefined : to;
  }
  const includesFile = (files: readonly FormFile[], { id }: FormFile) =>
    files.some((file) => String(file.id) === String(id));
  return [
    ...filesOf(to).filter((file) => !file.id || includesFile(current, file)),
    ...current.filter((file) => !includesFile(before, file)),
  ];
}

function keepOfferedOptions(value: Extract<FormValue, { isConversion: true }>, field: FormFieldSpec, form: FormState) {
  const { dependency, under } = field;
  if (dependency?.parentValues.some(({ id }) => isEmpty(form.values[id]))) return undefined;
  // Lists without `under` may still hold the options of another parent, such as another make's models: don't check
  // those.
  const options = dependency && !under ? undefined : optionsOf(field, form);
  const remaining = value.dataArray.flatMap((entry) => {
    const option = options?.find(({ id }) => String(id) === String(entry.id));
    // The stored name may be in the other language.
    if (option) return { ...entry, value: nameOfOption(option) };
    return options ? [] : entry;
  });
  return remaining.length ? { ...value, dataArray: remaining } : undefined;
}
