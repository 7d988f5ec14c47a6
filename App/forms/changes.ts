import type { FormFile } from '@/services/records/posting';
import { isEqual } from '@/store/selectors/isEqual';
import { isEmpty } from './checkField';
import { optionsOf } from './fieldOptions';
import { type FormFieldSpec, type FormState, type FormValue, filesOf, isPicked } from './formSpec';

/** What the user has made of a value that the form was given. */
export interface Change {
  from?: FormValue;
  to?: FormValue;
}
export type Changes = Readonly<Record<string, Change>>;

export const saysSame = (one: FormValue, other: FormValue) => isEqual(one, other) || (isEmpty(one) && isEmpty(other));

/** The value of a field after a stored change; undefined when the change is not possible any more. */
export function madeAgain(change: Change, given: FormValue, field: FormFieldSpec | undefined, form: FormState) {
  const value = withNews(change, given);
  return field && isPicked(value) && value.isConversion ? stillOffered(value, field, form) : value;
}

/** Other files may have come to the ad meanwhile, and some of its own have gone. */
function withNews({ from, to }: Change, given: FormValue): FormValue {
  const [before, now] = [from, given].map((value) => filesOf(value).filter(({ id }) => id));
  if (!before?.length || !now) return to;
  const isIn = (files: readonly FormFile[], { id }: FormFile) => files.some((file) => String(file.id) === String(id));
  return [...filesOf(to).filter((file) => !file.id || isIn(now, file)), ...now.filter((file) => !isIn(before, file))];
}

function stillOffered(value: Extract<FormValue, { isConversion: true }>, field: FormFieldSpec, form: FormState) {
  const { dependency, under } = field;
  if (dependency?.parentValues.some(({ id }) => isEmpty(form.values[id]))) return undefined;
  // The models of a car come once its make is chosen: those that are there may be another's.
  const options = dependency && !under ? undefined : optionsOf(field, form);
  const left = value.dataArray.filter(({ id }) => !options || options.some((one) => String(one.id) === String(id)));
  return left.length ? { ...value, dataArray: left } : undefined;
}
