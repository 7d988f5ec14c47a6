import type { UnknownAction } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import type { FilterOption } from '@/services/records/options';
import { type Changes, madeAgain, saysSame } from './changes';
import { checkField, plainText, rulesOf } from './checkField';
import { nameOfOption, optionsOf } from './fieldOptions';
import {
  type FormFacts,
  type FormFieldSpec,
  type FormState,
  type FormValue,
  type FormValues,
  isPicked,
  type PickedOption,
  pick,
} from './formSpec';

export const isShown = (field: FormFieldSpec, form: FormState) => field.shownIf?.(form) ?? true;

/** Its list has come, and there is nothing in it. */
const hasNothingToChoose = (field: FormFieldSpec, form: FormState) =>
  field.mayBeEmpty === true && optionsOf(field, form)?.length === 0;

export const isLocked = (field: FormFieldSpec, form: FormState) =>
  form.locked.includes(field.name) || field.lockedIf?.(form) === true || hasNothingToChoose(field, form);

export const isRequired = (field: FormFieldSpec, form: FormState) =>
  Boolean(rulesOf(field, form).required) && !hasNothingToChoose(field, form);

/** An option as a field holds it. */
export const entryOf = (field: FormFieldSpec, option: FilterOption, label = ''): PickedOption => ({
  id: option.id,
  value: nameOfOption(option),
  label,
  field: field.name,
});

/** The rows of a field that takes several values, an empty one at least; any other has one. */
export function rowsOf({ name, appendable }: FormFieldSpec, value: FormValue): readonly string[] {
  if (!appendable) return [name];
  const texts = Array.isArray(value) && value.length ? value : [''];
  return texts.map((_, row) => `${name}.${row}`);
}

const sameChoice = (one: FormValue, other: FormValue) => {
  const ids = (value: FormValue) =>
    isPicked(value)
      ? JSON.stringify(value.dataArray.map((entry) => (typeof entry === 'object' ? entry.id : entry)))
      : value;
  return ids(one) === ids(other);
};

/** The field of one of several rows. */
const nameOf = (row: string) => row.split('.')[0] ?? '';

const factNames = ['path', 'isEditing', 'userType', 'locked', 'options'] as const;

type Errors = Readonly<Record<string, string | undefined>>;

/** What is filled into a form, and what is wrong with it. Components read it by `useFormState`. */
export class Form {
  #state: FormState;
  /** What the form held before the user changed it. */
  #given: FormValues = {};
  #errors: Errors = {};
  #failed: { field: string } | undefined;
  /** The fields whose first choice has been made: if the user takes it back, it is not made again. */
  readonly #started = new Set<string>();
  readonly #listeners = new Set<() => void>();

  constructor(
    readonly fields: readonly FormFieldSpec[],
    facts: FormFacts,
    private readonly dispatch: (action: UnknownAction) => void,
  ) {
    this.#state = { values: {}, ...facts };
    this.#choose(fields);
  }

  get state() {
    return this.#state;
  }
  get errors() {
    return this.#errors;
  }
  /** Where the last check stopped: another object for each. */
  get failed() {
    return this.#failed;
  }
  /** What is typed in a field, or in the first of its rows, as servers read it. */
  text(name: string) {
    const field = this.#field(name);
    const [value] = [this.#state.values[name]].flat();
    if (typeof value !== 'string') return '';
    return field ? plainText(field, value) : value;
  }
  subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  /** Lists arrive, and what the user may do changes, while the form is open. */
  know(facts: FormFacts) {
    const known: FormFacts = this.#state;
    if (factNames.every((name) => shallowEqual(known[name], facts[name]))) return;
    this.#state = { ...this.#state, ...facts };
    this.#choose(this.fields);
    this.#tell();
  }

  get changes(): Changes {
    const changed = Object.entries(this.#state.values).filter(([name, to]) => !saysSame(this.#given[name], to));
    return Object.fromEntries(changed.map(([name, to]) => [name, { from: this.#given[name], to: to ?? null }]));
  }
  get isChanged() {
    return Object.keys(this.changes).length > 0;
  }

  /** Makes earlier changes again, but for those that are not possible any more. Later ones stay. */
  restore(earlier: Changes) {
    const done = [...Object.keys(this.changes), ...this.#state.locked];
    for (const [name, change] of this.#inOrder(earlier)) {
      const field = this.#field(name);
      const to = done.includes(name) ? undefined : madeAgain(change, this.#given[name], field, this.#state);
      if (to === undefined) {
        // What hangs on it was written for another choice.
        done.push(...Object.keys(field?.sets?.(this.#state) ?? {}));
        continue;
      }
      this.#set({ [name]: to });
      this.#ask(field);
    }
    this.#tell();
  }

  /** Takes back all that the user has changed. */
  reset() {
    this.#state = { ...this.#state, values: this.#given };
    this.#errors = {};
    this.#tell();
    // What was chosen has brought lists of its own.
    for (const field of this.fields) this.#ask(field);
  }

  /** Takes over values as they are, such as those of an edited ad. */
  fill(values: FormValues) {
    this.#given = { ...this.#given, ...values };
    this.#set(values);
    for (const name of Object.keys(values)) this.#checkAgain(name);
    this.#tell();
  }

  /** Takes what was chosen on another screen. */
  take(values: FormValues) {
    for (const [name, value] of this.#inOrder(values)) this.change(name, value ?? null);
  }

  /** The user changes a field, and with it what depends on that. */
  change(name: string, value: FormValue) {
    const before = this.#state.values[name];
    this.#set({ [name]: value });
    const field = this.#field(name);
    const changed = field && !sameChoice(before, value) ? field.sets?.(this.#state) : undefined;
    if (changed) this.#set(changed);
    this.#checkAgain(name, isPicked(value) || value === null);
    for (const other of Object.keys(changed ?? {})) this.#checkAgain(other);
    this.#tell();
    this.#ask(field);
  }

  /** The field whose choice brings the list of this one. */
  loaderOf({ dependency }: FormFieldSpec) {
    const parent = dependency?.parentValues.at(-1)?.id;
    return this.fields.find(({ name, loads }) => loads && name === parent);
  }
  /** Asks once more for the list that a field depends on. */
  load(field: FormFieldSpec) {
    return this.#ask(this.loaderOf(field));
  }

  /** Shows what is wrong with these fields; true when nothing is. */
  check(fields: readonly FormFieldSpec[]): boolean {
    const found = fields.flatMap((field) => this.#errorsOf(field));
    const names = fields.map(({ name }) => name);
    const others = Object.entries(this.#errors).filter(([row]) => !names.includes(nameOf(row)));
    this.#errors = Object.fromEntries([...others, ...found]);
    this.#failed = found[0] && { field: nameOf(found[0][0]) };
    this.#tell();
    return !found.length;
  }

  /** Empties fields, and makes their first choices again. What is locked or out of sight stays. */
  clear(fields: readonly FormFieldSpec[]) {
    const shown = fields.filter((field) => isShown(field, this.#state));
    for (const field of shown) {
      // What an emptied field has locked is free now.
      if (isLocked(field, this.#state)) continue;
      this.#started.delete(field.name);
      this.#set({ [field.name]: undefined });
      this.#set(field.sets?.(this.#state) ?? {});
      this.#ask(field);
    }
    const names = fields.map(({ name }) => name);
    this.#errors = Object.fromEntries(Object.entries(this.#errors).filter(([row]) => !names.includes(nameOf(row))));
    this.#choose(shown);
    this.#tell();
  }

  #field = (name: string) => this.fields.find((field) => field.name === name);
  /** What other choices depend on comes first. */
  #inOrder<Value>(values: Readonly<Record<string, Value>>) {
    const names = this.fields.map(({ name }) => name);
    const place = (name: string) => (names.includes(name) ? names.indexOf(name) : names.length);
    return Object.entries(values).sort(([one], [other]) => place(one) - place(other));
  }
  #set(values: FormValues) {
    this.#state = { ...this.#state, values: { ...this.#state.values, ...values } };
  }
  #tell() {
    for (const listener of this.#listeners) listener();
  }
  /** Asks the store for what hangs on a field; false when that is nothing. */
  #ask(field: FormFieldSpec | undefined) {
    const action = field?.loads?.(this.#state);
    if (action) this.dispatch(action);
    return Boolean(action);
  }

  /** Makes the first choices of a new form, as soon as there is something to choose from. */
  #choose(fields: readonly FormFieldSpec[]) {
    if (this.#state.isEditing) return;
    for (const field of fields) {
      const { name, default_value: wanted, multiSelect } = field;
      if (!wanted || this.#started.has(name)) continue;
      const options = optionsOf(field, this.#state);
      if (!options) continue;
      this.#started.add(name);
      const option = wanted === 'first' ? options[0] : options.find(({ id }) => String(id) === wanted);
      if (!option) continue;
      const first = { [name]: pick([entryOf(field, option)], multiSelect) };
      this.#given = { ...first, ...this.#given };
      if (this.#state.values[name] === undefined) this.#set(first);
    }
  }

  #errorsOf(field: FormFieldSpec): [row: string, message: string][] {
    const form = this.#state;
    if (!isShown(field, form) || isLocked(field, form)) return [];
    const value = form.values[field.name];
    const rules = rulesOf(field, form);
    return rowsOf(field, value).flatMap((row, index) => {
      const message = checkField(
        field,
        field.appendable && Array.isArray(value) ? String(value[index] ?? '') : value,
        (index > 0 && field.rulesOfMore) || rules,
      );
      return message ? [[row, message]] : [];
    });
  }

  /** A message stays no longer than its reason; what is picked is judged at once. */
  #checkAgain(name: string, atOnce = false) {
    const isWrong = Object.keys(this.#errors).some((row) => nameOf(row) === name);
    if (!isWrong && !atOnce) return;
    const field = this.#field(name);
    const others = Object.entries(this.#errors).filter(([row]) => nameOf(row) !== name);
    this.#errors = Object.fromEntries([...others, ...(field ? this.#errorsOf(field) : [])]);
  }
}
