import type { UnknownAction } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import type { FilterOption } from '@/services/records/options';
import { isDeepEqual } from '@/store/selectors/isDeepEqual';
import { getFieldOptions, getFormOptionName } from './fieldOptions';
import { type FormChanges, isSameFieldValue, reapplyChange } from './formChanges';
import {
  type FieldValue,
  type FormFieldSpec,
  type FormModelConfig,
  type FormModelState,
  type FormValues,
  getSelectedIds,
  isSelectedOptionsValue,
  type SelectedOption,
  toSelectedOptionsValue,
} from './formSpec';
import { getFieldRules, normalizeFieldText, validateField } from './validateField';

export const isFieldVisible = (field: FormFieldSpec, form: FormModelState) => field.shownIf?.(form) ?? true;

const hasEmptyOptionList = (field: FormFieldSpec, form: FormModelState) =>
  field.allowsNoOptions === true && getFieldOptions(field, form)?.length === 0;

export const isFieldLocked = (field: FormFieldSpec, form: FormModelState) =>
  form.lockedFields.includes(field.name) || field.lockedIf?.(form) === true || hasEmptyOptionList(field, form);

export const isFieldRequired = (field: FormFieldSpec, form: FormModelState) =>
  Boolean(getFieldRules(field, form).required) && !hasEmptyOptionList(field, form);

/** Creates the value of a selected option. Its `value` is the option's name, and its `label` is the field's name. */
export const toSelectedOption = (field: FormFieldSpec, option: FilterOption, label = ''): SelectedOption => ({
  id: option.id,
  value: getFormOptionName(option),
  label,
  field: field.name,
});

/**
 * Returns the keys under which a field's errors are stored. A field with several values has a form row and an error for
 * each value, such as "phone.0" and "phone.1".
 */
export function getErrorKeys({ name, appendable }: FormFieldSpec, value: FieldValue): readonly string[] {
  if (!appendable) return [name];
  const texts = Array.isArray(value) && value.length ? value : [''];
  return texts.map((_, row) => `${name}.${row}`);
}

/** Whether two values have the same options selected. All other values are compared by reference. */
function isSameSelection(first: FieldValue, second: FieldValue) {
  if (!isSelectedOptionsValue(first) || !isSelectedOptionsValue(second)) return first === second;
  return isDeepEqual(getSelectedIds(first), getSelectedIds(second));
}

/** The name of the field that an error key belongs to: "phone" for "phone.1". */
const getFieldName = (errorKey: string) => errorKey.split('.')[0] ?? '';

const configKeys = ['path', 'isEditing', 'userType', 'lockedFields', 'options'] as const;

type Errors = Readonly<Record<string, string | undefined>>;

/**
 * Holds the values and errors of a form. Components read them with `useFormSelector`, so that they re-render after
 * changes.
 */
export class FormModel {
  #state: FormModelState;
  /** The initial values. `changes` compares the current values with them. */
  #initialValues: FormValues = {};
  #errors: Errors = {};
  #firstInvalid: { field: FormFieldSpec; errorKey: string } | undefined;
  /**
   * The names of fields whose default option was selected already. If the user then clears such a field, it stays
   * empty.
   */
  readonly #initializedFields = new Set<string>();
  readonly #listeners = new Set<() => void>();

  constructor(
    readonly fields: readonly FormFieldSpec[],
    config: FormModelConfig,
    private readonly dispatch: (action: UnknownAction) => void,
  ) {
    this.#state = { values: {}, ...config };
    if (!config.isEditing) this.#selectDefaultOptions(fields);
  }

  get state() {
    return this.#state;
  }
  get errors() {
    return this.#errors;
  }
  /**
   * The first invalid field of the last validation, to which the page scrolls, and the key of its error in `errors`.
   * Each validation creates a new object, because the page only scrolls when this object changes.
   */
  get firstInvalid() {
    return this.#firstInvalid;
  }
  /** A field's text as it is sent to servers. For a field with several rows, the text of the first one. */
  text(name: string) {
    const field = this.#findField(name);
    const [value] = [this.#state.values[name]].flat();
    if (typeof value !== 'string') return '';
    return field ? normalizeFieldText(field, value) : value;
  }
  subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  /** Updates the form's configuration, for example after an option list has loaded or a field was locked. */
  updateConfig(config: FormModelConfig) {
    const previous: FormModelConfig = this.#state;
    if (configKeys.every((name) => shallowEqual(previous[name], config[name]))) return;
    this.#state = { ...this.#state, ...config };
    if (!config.isEditing) this.#selectDefaultOptions(this.fields);
    // Fields with an error may be valid now: the trim isn't required if the selected model has none.
    for (const errorKey of Object.keys(this.#errors)) this.#revalidate(getFieldName(errorKey));
    this.#notifyListeners();
  }

  get changes(): FormChanges {
    const changed = Object.entries(this.#state.values).filter(
      ([name, to]) => !isSameFieldValue(this.#initialValues[name], to),
    );
    return Object.fromEntries(changed.map(([name, to]) => [name, { from: this.#initialValues[name], to: to ?? null }]));
  }
  get isChanged() {
    return Object.keys(this.changes).length > 0;
  }

  /**
   * Restores earlier changes, for example from a stored draft, if they are still valid. Fields that the user has
   * changed in the meantime keep their value.
   */
  restore(earlierChanges: FormChanges) {
    const skipped = [...Object.keys(this.changes), ...this.#state.lockedFields];
    for (const [name, change] of this.#sortByFieldOrder(earlierChanges)) {
      const field = this.#findField(name);
      const restored = skipped.includes(name)
        ? undefined
        : reapplyChange(change, this.#initialValues[name], field, this.#state);
      if (restored === undefined) {
        // Don't restore the fields that depend on this field either: without its make, a car's model is invalid.
        skipped.push(...Object.keys(field?.getDependentValues?.(this.#state) ?? {}));
        continue;
      }
      this.#setValues({ [name]: restored });
      this.#loadDependentData(field);
    }
    this.#notifyListeners();
  }

  reset() {
    this.#state = { ...this.#state, values: this.#initialValues };
    this.#errors = {};
    this.#notifyListeners();
    // Selecting another make may have replaced the list of models in the store. Request the lists for the initial
    // values again.
    for (const field of this.fields) this.#loadDependentData(field);
  }

  /**
   * Sets initial values, such as those of an edited ad. Unlike `change`, this method doesn't clear dependent fields.
   */
  fill(values: FormValues) {
    this.#initialValues = { ...this.#initialValues, ...values };
    this.#setValues(values);
    for (const name of Object.keys(values)) this.#revalidate(name);
    this.#notifyListeners();
  }

  /** Applies the values that were selected on another screen. */
  applyResults(values: FormValues) {
    for (const [name, value] of this.#sortByFieldOrder(values)) this.change(name, value ?? null);
  }

  /** Sets a value that the user has entered, and updates the fields that depend on it. */
  change(name: string, value: FieldValue) {
    const previousValue = this.#state.values[name];
    this.#setValues({ [name]: value });
    const field = this.#findField(name);
    const dependentValues =
      field && !isSameSelection(previousValue, value) ? field.getDependentValues?.(this.#state) : undefined;
    if (dependentValues) this.#setValues(dependentValues);
    this.#revalidate(name, isSelectedOptionsValue(value) || value === null);
    for (const dependent of Object.keys(dependentValues ?? {})) this.#revalidate(dependent);
    this.#notifyListeners();
    this.#loadDependentData(field);
  }

  /**
   * Returns the parent field whose selection triggers the request for this field's options. For a car's model, that is
   * the make.
   */
  findLoadingParent({ dependency }: FormFieldSpec) {
    const parent = dependency?.parentValues.at(-1)?.id;
    return this.fields.find(({ name, createLoadAction }) => createLoadAction && name === parent);
  }
  /** Requests the options that depend on the parent field's selection. Returns false if nothing was requested. */
  loadOptions(field: FormFieldSpec) {
    return this.#loadDependentData(this.findLoadingParent(field));
  }

  /** Validates fields and shows their errors. Returns true if all fields are valid. */
  check(fields: readonly FormFieldSpec[]): boolean {
    const newErrors = fields.flatMap((field) => this.#getFieldErrors(field));
    this.#errors = { ...this.#getErrorsOfOtherFields(fields), ...Object.fromEntries(newErrors) };
    const [firstError] = newErrors;
    const [errorKey = ''] = firstError ?? [];
    const field = fields.find(({ name }) => name === getFieldName(errorKey));
    this.#firstInvalid = field && { field, errorKey };
    this.#notifyListeners();
    return !newErrors.length;
  }

  /** Empties all visible, unlocked fields. Also selects their default options, unless `selectsDefaults` is false. */
  clear(fields: readonly FormFieldSpec[], { selectsDefaults = true } = {}) {
    const clearedFields: FormFieldSpec[] = [];
    for (const field of fields.filter((each) => isFieldVisible(each, this.#state))) {
      // Check each field just before it is cleared, because clearing the previous field may have unlocked it.
      if (isFieldLocked(field, this.#state)) continue;
      clearedFields.push(field);
      this.#initializedFields.delete(field.name);
      this.#setValues({ [field.name]: undefined });
      this.#setValues(field.getDependentValues?.(this.#state) ?? {});
      this.#loadDependentData(field);
    }
    this.#errors = this.#getErrorsOfOtherFields(fields);
    if (selectsDefaults) this.#selectDefaultOptions(clearedFields);
    this.#notifyListeners();
  }

  #findField = (name: string) => this.fields.find((field) => field.name === name);
  /**
   * Sorts values in the order of the form's fields, so that a parent field is set before the fields that depend on it.
   */
  #sortByFieldOrder<Value>(values: Readonly<Record<string, Value>>) {
    const names = this.fields.map(({ name }) => name);
    const getPosition = (name: string) => (names.includes(name) ? names.indexOf(name) : names.length);
    return Object.entries(values).sort(([firstName], [secondName]) => getPosition(firstName) - getPosition(secondName));
  }
  #setValues(values: FormValues) {
    this.#state = { ...this.#state, values: { ...this.#state.values, ...values } };
  }
  #notifyListeners() {
    for (const listener of this.#listeners) listener();
  }
  /**
   * Requests the data that depends on a field's value, such as the models of a make. Returns false if nothing was
   * requested.
   */
  #loadDependentData(field: FormFieldSpec | undefined) {
    const action = field?.createLoadAction?.(this.#state);
    if (action) this.dispatch(action);
    return Boolean(action);
  }

  /** Selects the default options of these fields if their lists have loaded. */
  #selectDefaultOptions(fields: readonly FormFieldSpec[]) {
    for (const field of fields) {
      const { name, default_value: defaultOption, multiSelect } = field;
      if (!defaultOption || this.#initializedFields.has(name)) continue;
      const options = getFieldOptions(field, this.#state);
      if (!options) continue;
      this.#initializedFields.add(name);
      const option = defaultOption === 'first' ? options[0] : options.find(({ id }) => String(id) === defaultOption);
      if (!option) continue;
      const initialValue = { [name]: toSelectedOptionsValue([toSelectedOption(field, option)], multiSelect) };
      // In an edited ad, the default option is a change.
      if (!this.#state.isEditing) this.#initialValues = { ...initialValue, ...this.#initialValues };
      if (this.#state.values[name] === undefined) this.#setValues(initialValue);
    }
  }

  #getErrorsOfOtherFields(fields: readonly Pick<FormFieldSpec, 'name'>[]): Errors {
    const names = fields.map(({ name }) => name);
    return Object.fromEntries(Object.entries(this.#errors).filter(([key]) => !names.includes(getFieldName(key))));
  }

  #getFieldErrors(field: FormFieldSpec): [errorKey: string, message: string][] {
    const form = this.#state;
    if (!isFieldVisible(field, form) || isFieldLocked(field, form)) return [];
    const value = form.values[field.name];
    const rules = getFieldRules(field, form);
    return getErrorKeys(field, value).flatMap((errorKey, row) => {
      const rowValue = field.appendable && Array.isArray(value) ? String(value[row] ?? '') : value;
      const rowRules = (row > 0 && field.extraRowRules) || rules;
      const message = validateField(field, rowValue, rowRules);
      return message ? [[errorKey, message]] : [];
    });
  }

  /**
   * Updates a field's error after its value has changed. If `mayAddError` is false, a field without an error isn't
   * validated, so that no error appears while the user is typing.
   */
  #revalidate(name: string, mayAddError = false) {
    const hasError = Object.keys(this.#errors).some((errorKey) => getFieldName(errorKey) === name);
    if (!hasError && !mayAddError) return;
    const field = this.#findField(name);
    const newErrors = field ? this.#getFieldErrors(field) : [];
    this.#errors = { ...this.#getErrorsOfOtherFields([{ name }]), ...Object.fromEntries(newErrors) };
  }
}
