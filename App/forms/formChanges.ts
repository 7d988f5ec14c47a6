import { formatToday } from '@/components/pickers/dates';
import { type FormControlType, IFieldTypes } from '@/config/AdFormConstants';
import type { FormFile } from '@/services/records/posting';
import { isDeepEqual } from '@/store/selectors/isDeepEqual';
import { getFieldOptions, getFormOptionName } from './fieldOptions';
import {
  type FieldValue,
  type FormFieldSpec,
  type FormModelState,
  getDateRange,
  getFiles,
  isSelectedOptionsValue,
} from './formSpec';
import { isEmptyValue } from './validateField';

export interface FieldChange {
  from?: FieldValue;
  to?: FieldValue;
}
export type FormChanges = Readonly<Record<string, FieldChange>>;

/** Compares options by id, because their names depend on the language. */
const toComparable = (value: FieldValue) =>
  isSelectedOptionsValue(value)
    ? value.dataArray.map((option) =>
        typeof option === 'object' ? [option.id, option.dependent?.value, option.coordinates].join() : String(option),
      )
    : value;

export const isSameFieldValue = (first: FieldValue, second: FieldValue) =>
  isDeepEqual(toComparable(first), toComparable(second)) || (isEmptyValue(first) && isEmptyValue(second));

/**
 * Applies a change from a stored draft to a field's current value. Returns undefined if the changed value is no longer
 * valid.
 */
export function reapplyChange(
  change: FieldChange,
  currentValue: FieldValue,
  field: FormFieldSpec | undefined,
  form: FormModelState,
) {
  const value = mergeWithCurrentValue(change, currentValue, form);
  if (!field || isEmptyValue(value)) return value;
  if (!hasFieldType(field, value)) return undefined;
  const start = field.type === IFieldTypes.DATE ? getDateRange(value)?.[0] : undefined;
  // A new Rewards offer can't start in the past. If the start date in the draft has passed, don't restore the offer's
  // dates.
  if (!form.isEditing && start && start < formatToday()) return undefined;
  // Without `isConversion`, the selection only contains ids.
  return isSelectedOptionsValue(value) && value.isConversion ? keepOfferedOptions(value, field, form) : value;
}

const VALUE_TYPES: Record<FormControlType, string> = {
  input: 'string',
  checkbox: 'boolean',
  switch: 'boolean',
  button: 'choice',
  radio: 'choice',
  upload: 'object',
  date: 'object',
};

/** Whether a stored value still has the type that the field needs. An update of the app may have changed that type. */
const hasFieldType = ({ type, appendable }: FormFieldSpec, value: FieldValue) =>
  (isSelectedOptionsValue(value) ? 'choice' : typeof value) === (appendable ? 'object' : VALUE_TYPES[type]);

/**
 * Merges a change from a stored draft into a field's current value. The edited ad may have been changed on another
 * device after the draft was stored. If so, texts and selections keep their current value: the result is undefined. For
 * files, the additions and removals of both devices are applied.
 */
function mergeWithCurrentValue(
  { from, to }: FieldChange,
  currentValue: FieldValue,
  { isEditing }: FormModelState,
): FieldValue {
  // Only uploaded files have an id.
  const getUploadedFiles = (value: FieldValue) => getFiles(value).filter(({ id }) => id);
  const originalFiles = getUploadedFiles(from);
  const currentFiles = getUploadedFiles(currentValue);
  if (!originalFiles.length && !currentFiles.length) {
    const wasChangedElsewhere =
      isEditing &&
      !isEmptyValue(currentValue) &&
      !isSameFieldValue(currentValue, from) &&
      !isSameFieldValue(currentValue, to);
    return wasChangedElsewhere ? undefined : to;
  }
  const includesFile = (files: readonly FormFile[], { id }: FormFile) =>
    files.some((file) => String(file.id) === String(id));
  return [
    ...getFiles(to).filter((file) => !file.id || includesFile(currentFiles, file)),
    ...currentFiles.filter((file) => !includesFile(originalFiles, file)),
  ];
}

/** Removes the selected options that are no longer offered. Returns undefined if none remains. */
function keepOfferedOptions(
  value: Extract<FieldValue, { isConversion: true }>,
  field: FormFieldSpec,
  form: FormModelState,
) {
  const { dependency, parentFields } = field;
  if (dependency?.parentValues.some(({ id }) => isEmptyValue(form.values[id]))) return undefined;
  // Without `parentFields`, the store only has the options for the last selected parent, such as the models of one
  // make. They may belong to another make, so don't check the draft's selection against them.
  const options = dependency && !parentFields ? undefined : getFieldOptions(field, form);
  const remaining = value.dataArray.flatMap((entry) => {
    const option = options?.find(({ id }) => String(id) === String(entry.id));
    // Update the option's name, because the user may have switched the language since the draft was stored.
    if (option) return { ...entry, value: getFormOptionName(option) };
    return options ? [] : entry;
  });
  return remaining.length ? { ...value, dataArray: remaining } : undefined;
}
