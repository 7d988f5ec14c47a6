import { COMMA_SEPARATED_FIELDS } from '@/config/AdFormConstants';
import { t } from '@/i18n/translate';
import type { FilterOption } from '@/services/records/options';
import type { FormFile } from '@/services/records/posting';
import type { Id } from '@/services/records/schema';
import { commaSeparatedString } from '@/services/sharedHelpers';
import { type FormModel, toSelectedOption } from './FormModel';
import { getFieldOptions, getFormOptionName } from './fieldOptions';
import {
  type FieldValue,
  type FormFieldSpec,
  type FormModelState,
  type SelectedOption,
  toSelectedOptionsValue,
} from './formSpec';

/** Creates a picker's initial value from the selected options in an ad's record. */
export function toInitialPickerValue(...options: readonly (InitialOption | undefined)[]): InitialSelection | undefined {
  const knownOptions = options.flatMap((initialOption) =>
    initialOption && (initialOption.id !== undefined || initialOption.name) ? [initialOption] : [],
  );
  return knownOptions.length ? { selectedOptions: knownOptions } : undefined;
}

/**
 * An option that is selected in an ad's record. If the record lacks the option's id, the option is found by its name.
 */
interface InitialOption {
  id?: Id;
  name?: Id;
  /** The amount entered for the option, such as the percentage of a commission. */
  amount?: Id;
  /** Longitude, then latitude. */
  coordinates?: readonly string[] | null;
}
interface InitialSelection {
  selectedOptions: readonly InitialOption[];
}

interface InitialValueByType {
  input: Id | readonly string[];
  checkbox: boolean;
  button: InitialSelection;
  radio: InitialSelection;
  upload: FormFile | readonly FormFile[];
  date: never;
  switch: never;
}

/**
 * The initial values for all fields of a form. Fields without a value have to be listed as undefined, so that the
 * compiler reports forgotten fields.
 */
export type InitialValuesFor<Field extends FormFieldSpec> = {
  readonly [Each in Field as Each['name']]: InitialValueByType[Each['type']] | undefined;
};
export type InitialValues = Readonly<Record<string, InitialValueByType[keyof InitialValueByType] | undefined>>;

/** Fills in the fields in the form's order, because some option lists depend on earlier fields. */
export function setInitialValues(
  form: FormModel,
  initialValues: InitialValues,
  extraFields: readonly FormFieldSpec[] = [],
) {
  for (const field of [...form.fields, ...extraFields]) {
    const value = toFieldValue(field, form.state, initialValues[field.name]);
    if (value !== undefined) form.fill({ [field.name]: value });
  }
}

function toFieldValue(field: FormFieldSpec, form: FormModelState, initialValue: InitialValues[string]): FieldValue {
  if (typeof initialValue === 'string' || typeof initialValue === 'number') {
    const text = String(initialValue);
    return COMMA_SEPARATED_FIELDS.includes(field.name) ? commaSeparatedString(text) : text;
  }
  if (typeof initialValue !== 'object' || !('selectedOptions' in initialValue)) return initialValue;
  const selectedOptions = initialValue.selectedOptions.flatMap(
    (initialOption) => toFieldOption(initialOption, field, form) ?? [],
  );
  return selectedOptions.length ? toSelectedOptionsValue(selectedOptions, field.multiSelect) : undefined;
}

/**
 * Converts a selected option of an ad's record to one of the field. Returns undefined if the option has no id and the
 * field's list doesn't contain its name.
 */
function toFieldOption(
  { id, name, amount, coordinates }: InitialOption,
  field: FormFieldSpec,
  form: FormModelState,
): SelectedOption | undefined {
  const label = t(`formOptionList:${field.name}`);
  const listedOption = getFieldOptions(field, form)?.find((option) =>
    id === undefined ? hasName(option, name) : isSameText(option.id, id),
  );
  let selected: SelectedOption;
  if (listedOption) selected = toSelectedOption(field, listedOption, label);
  // The ad keeps an option that is no longer in the list.
  else if (id !== undefined) selected = { id, value: name?.toString(), label, field: field.name };
  else return undefined;

  const amountField = listedOption?.dependent;
  if (amountField && amount !== undefined) selected.dependent = { ...amountField, value: String(amount) };
  if (coordinates?.every(Number)) selected.coordinates = coordinates;
  return selected;
}

const isSameText = (first: unknown, second: unknown) => String(first).toLowerCase() === String(second).toLowerCase();

const hasName = (option: FilterOption, name: Id = '') =>
  [option.id, option.name, getFormOptionName(option), ...Object.values({ ...option.translation })].some((text) =>
    isSameText(text, name),
  );
