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
  if (typeof initialValue === 'string' || typeof initialValue === 'number')
    return COMMA_SEPARATED_FIELDS.includes(field.name)
      ? commaSeparatedString(String(initialValue))
      : String(initialValue);
  if (typeof initialValue !== 'object' || !('selectedOptions' in initialValue)) return initialValue;
  const selectedOptions = initialValue.selectedOptions.flatMap(
    (initialOption) => findOption(field, form, initialOption) ?? [],
  );
  return selectedOptions.length ? toSelectedOptionsValue(selectedOptions, field.multiSelect) : undefined;
}

/**
 * Finds the option in the field's current option list. If the list no longer has it, the id and name from the ad's
 * record are used.
 */
function findOption(
  field: FormFieldSpec,
  form: FormModelState,
  initialOption: InitialOption,
): SelectedOption | undefined {
  const { id, name, amount, coordinates } = initialOption;
  const option = getFieldOptions(field, form)?.find((candidate) =>
    id === undefined ? hasName(candidate, name) : isSameText(candidate.id, id),
  );
  if (!option && id === undefined) return undefined;
  const label = t(`formOptionList:${field.name}`);
  const selectedOption: SelectedOption = option
    ? toSelectedOption(field, option, label)
    : { id: id ?? '', value: name?.toString(), label, field: field.name };
  if (option?.dependent && amount !== undefined)
    selectedOption.dependent = { ...option.dependent, value: String(amount) };
  if (coordinates?.every(Number)) selectedOption.coordinates = coordinates;
  return selectedOption;
}

const isSameText = (first: unknown, second: unknown) => String(first).toLowerCase() === String(second).toLowerCase();

const hasName = (option: FilterOption, name: Id = '') =>
  [option.id, option.name, getFormOptionName(option), ...Object.values({ ...option.translation })].some((text) =>
    isSameText(text, name),
  );
