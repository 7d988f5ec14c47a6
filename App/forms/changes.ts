import { today } from '@/components/pickers/dates';
import { type FieldType, IFieldTypes } from '@/config/AdFormConstants';
import type { FormFile } from '@/services/records/posting';
import { isEqual } from '@/store/selectors/isEqual';
import { isEmpty } from './checkField';
import { nameOfOption, optionsOf } from './fieldOptions';
import { type FormFieldSpec, type FormState, type FormValue, filesOf, isPicked, rangeOf } from './formSpec';

/** What the user has made of a value that the form was given. */
export interface Change {
  from?: FormValue;
  to?: FormValue;
}
export type Changes = Readonly<Record<string, Change>>;

/** An option is the same one in any language. */
const meaningOf = (value: FormValue) =>
  isPicked(value)
    ? value.dataArray.map((one) =>
        typeof one === 'object' ? [one.id, one.dependent?.value, one.coordinates].join() : String(one),
      )
    : value;

export const saysSame = (one: FormValue, other: FormValue) =>
  isEqual(meaningOf(one), meaningOf(other)) || (isEmpty(one) && isEmpty(other));

/** The value of a field after a stored change; undefined when the change is not possible any more. */
export function madeAgain(change: Change, given: FormValue, field: FormFieldSpec | undefined, form: FormState) {
  const value = withNews(change, given, form);
  if (!field || isEmpty(value)) return value;
  if (!fits(field, value)) return undefined;
  const start = field.type === IFieldTypes.DATE ? rangeOf(value)?.[0] : undefined;
  // A new period begins today at the earliest.
  if (!form.isEditing && start && start < today()) return undefined;
  return isPicked(value) && value.isConversion ? stillOffered(value, field, form) : value;
}

const KINDS: Record<FieldType, string> = {
  input: 'string',
  checkbox: 'boolean',
  switch: 'boolean',
  button: 'choice',
  radio: 'choice',
  upload: 'object',
  date: 'object',
};

/** Whether a kept value is of the kind that the field holds, which an update of the app may have changed. */
const fits = ({ type, appendable }: FormFieldSpec, value: FormValue) =>
  (isPicked(value) ? 'choice' : typeof value) === (appendable ? 'object' : KINDS[type]);

/** An edited ad may have changed meanwhile: it says something newer, other files have come to it, and some have gone. */
function withNews({ from, to }: Change, given: FormValue, { isEditing }: FormState): FormValue {
  const [before = [], now = []] = [from, given].map((value) => filesOf(value).filter(({ id }) => id));
  if (!before.length && !now.length) {
    const isKnown = isEmpty(given) || saysSame(given, from) || saysSame(given, to);
    return isEditing && !isKnown ? undefined : to;
  }
  const isIn = (files: readonly FormFile[], { id }: FormFile) => files.some((file) => String(file.id) === String(id));
  return [...filesOf(to).filter((file) => !file.id || isIn(now, file)), ...now.filter((file) => !isIn(before, file))];
}

function stillOffered(value: Extract<FormValue, { isConversion: true }>, field: FormFieldSpec, form: FormState) {
  const { dependency, under } = field;
  if (dependency?.parentValues.some(({ id }) => isEmpty(form.values[id]))) return undefined;
  // The models of a car come once its make is chosen: those that are there may be another's.
  const options = dependency && !under ? undefined : optionsOf(field, form);
  const left = value.dataArray.flatMap((entry) => {
    const option = options?.find(({ id }) => String(id) === String(entry.id));
    // Its name may have been stored in the other language.
    if (option) return { ...entry, value: nameOfOption(option) };
    return options ? [] : entry;
  });
  return left.length ? { ...value, dataArray: left } : undefined;
}
