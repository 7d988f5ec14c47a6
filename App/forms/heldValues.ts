import { COMMA_SEPARATED_FIELDS } from '@/config/AdFormConstants';
import { t } from '@/i18n/translate';
import type { FilterOption } from '@/services/records/options';
import type { FormFile } from '@/services/records/posting';
import type { Id } from '@/services/records/readers';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { entryOf, type Form } from './Form';
import { nameOfOption, optionsOf } from './fieldOptions';
import { type FormFieldSpec, type FormState, type FormValue, type PickedOption, pick } from './formSpec';

/** An option as a record tells it. Without an id it is found by its name. */
interface Choice {
  id?: Id;
  name?: Id;
  /** Typed for the option, such as the percentage of a commission. */
  amount?: Id;
  /** Longitude, then latitude. */
  coordinates?: readonly string[] | null;
}
interface Chosen {
  chosen: readonly Choice[];
}

interface HeldBy {
  input: Id | readonly string[];
  checkbox: boolean;
  button: Chosen;
  radio: Chosen;
  upload: FormFile | readonly FormFile[];
  date: never;
  switch: never;
}

/** What a record holds for each field of its form. None may be left out: the compiler asks for every one. */
export type Held<Field extends FormFieldSpec> = {
  readonly [One in Field as One['name']]: HeldBy[One['type']] | undefined;
};
export type HeldValues = Readonly<Record<string, HeldBy[keyof HeldBy] | undefined>>;

/** The options that a record tells; nothing where it tells none. */
export function chosen(...choices: readonly (Choice | undefined)[]): Chosen | undefined {
  const told = choices.flatMap((choice) => (choice && (choice.id !== undefined || choice.name) ? [choice] : []));
  return told.length ? { chosen: told } : undefined;
}

/** Fills a form in its own order: what a choice depends on comes before it. What a record does not tell stays. */
export function fillFrom(form: Form, held: HeldValues, beside: readonly FormFieldSpec[] = []) {
  for (const field of [...form.fields, ...beside]) {
    const value = heldValue(field, form.state, held[field.name]);
    if (value !== undefined) form.fill({ [field.name]: value });
  }
}

function heldValue(field: FormFieldSpec, form: FormState, held: HeldValues[string]): FormValue {
  if (typeof held === 'string' || typeof held === 'number')
    return COMMA_SEPARATED_FIELDS.includes(field.name) ? commaSeparatedString(String(held)) : String(held);
  if (typeof held !== 'object' || !('chosen' in held)) return held;
  const entries = held.chosen.flatMap((choice) => entryFor(field, form, choice) ?? []);
  return entries.length ? pick(entries, field.multiSelect) : undefined;
}

/** The option as the list has it now. One that is offered no more stays what it was. */
function entryFor(field: FormFieldSpec, form: FormState, choice: Choice): PickedOption | undefined {
  const { id, name, amount, coordinates } = choice;
  const option = optionsOf(field, form)?.find((one) => (id === undefined ? isCalled(one, name) : isSame(one.id, id)));
  const label = t(`formOptionList:${field.name}`);
  if (!option && id === undefined) return undefined;
  const entry = option
    ? entryOf(field, option, label)
    : { id: id ?? '', value: name?.toString(), label, field: field.name };
  const dependent = option?.dependent && amount !== undefined && { ...option.dependent, value: String(amount) };
  return { ...entry, ...(dependent && { dependent }), ...(coordinates?.every(Number) && { coordinates }) };
}

const isSame = (one: unknown, other: unknown) => String(one).toLowerCase() === String(other).toLowerCase();

const isCalled = (option: FilterOption, name: Id = '') =>
  [option.id, option.name, nameOfOption(option), ...Object.values({ ...option.translation })].some((word) =>
    isSame(word, name),
  );
