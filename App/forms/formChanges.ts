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
  getSelectedIds,
  hasWholeOptions,
  isSelectedOptionsValue,
} from './formSpec';
import { getFieldRules, isEmptyValue } from './validateField';

export interface FieldChange {
  from?: FieldValue;
  to?: FieldValue;
}
export type FormChanges = Readonly<Record<string, FieldChange>>;

/** Leaves out the names of selected options, because they depend on the language. */
function toComparable(value: FieldValue) {
  if (hasWholeOptions(value))
    return value.dataArray.map(({ id, dependent: amount, coordinates }) => [id, amount?.value, coordinates].join());
  return isSelectedOptionsValue(value) ? getSelectedIds(value).map(String) : value;
}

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
  // Keep a required selection, such as the category that the user has just chosen for a new offer. But don't bring back
  // a text that the user has deleted, such as the phone number of the account.
  const isRequired = field && isSelectedOptionsValue(currentValue) && getFieldRules(field, form).required;
  if (isRequired && isEmptyValue(value) && !form.isEditing) return currentValue;
  // Pictures and addresses are part of the form without having a field, so there is nothing to check.
  if (!field || isEmptyValue(value)) return value;
  if (!hasFieldType(field, value)) return undefined;
  if (field.type === IFieldTypes.DATE && !form.isEditing) {
    // A new Rewards offer can't start in the past. If the start date in the draft has passed, don't restore the dates.
    const [start] = getDateRange(value) ?? [];
    if (start && start < formatToday()) return undefined;
  }
  return hasWholeOptions(value) ? keepOfferedOptions(value, field, form) : value;
}

const VALUE_TYPES: Record<FormControlType, string> = {
  input: 'string',
  checkbox: 'boolean',
  switch: 'boolean',
  button: 'selection',
  radio: 'selection',
  upload: 'object',
  date: 'object',
};

/** Whether a stored value still has the type that the field needs. An update of the app may have changed that type. */
function hasFieldType({ type, appendable }: FormFieldSpec, value: FieldValue) {
  const valueType = isSelectedOptionsValue(value) ? 'selection' : typeof value;
  // The value of an appendable field is an array of texts.
  const expectedType = appendable ? 'object' : VALUE_TYPES[type];
  return valueType === expectedType;
}

/** Only uploaded files have an id. */
const getUploadedFiles = (value: FieldValue) => getFiles(value).filter(({ id }) => id);

/**
 * Returns a field's value from a stored draft, or undefined to keep the ad's current value, because another device has
 * changed it in the meantime. Files contain the changes of both devices.
 */
function mergeWithCurrentValue(
  change: FieldChange,
  currentValue: FieldValue,
  { isEditing }: FormModelState,
): FieldValue {
  const { from: originalValue, to: draftValue } = change;
  if (getUploadedFiles(originalValue).length || getUploadedFiles(currentValue).length)
    return mergeFileChanges(change, currentValue);
  // If the current value is empty, the draft's value can't overwrite anything.
  const wasChangedElsewhere =
    isEditing &&
    !isEmptyValue(currentValue) &&
    !isSameFieldValue(currentValue, originalValue) &&
    !isSameFieldValue(currentValue, draftValue);
  return wasChangedElsewhere ? undefined : draftValue;
}

/** Returns the files of a draft, without those that another device has deleted, and with those that it has added. */
function mergeFileChanges(change: FieldChange, currentValue: FieldValue): readonly FormFile[] {
  const { from: originalValue, to: draftValue } = change;
  const currentFiles = getUploadedFiles(currentValue);
  const currentIds = currentFiles.map(({ id }) => String(id));
  const originalIds = getUploadedFiles(originalValue).map(({ id }) => String(id));
  const remainingFiles = getFiles(draftValue).filter(({ id }) => !id || currentIds.includes(String(id)));
  const filesAddedElsewhere = currentFiles.filter(({ id }) => !originalIds.includes(String(id)));
  return [...remainingFiles, ...filesAddedElsewhere];
}

/** Removes the selected options that are no longer offered. Returns undefined if none remains. */
function keepOfferedOptions(
  value: Extract<FieldValue, { isConversion: true }>,
  field: FormFieldSpec,
  form: FormModelState,
) {
  const { dependency, parentFields } = field;
  const isParentEmpty = dependency?.parentValues.some(({ id }) => isEmptyValue(form.values[id]));
  if (isParentEmpty) return undefined;
  // Without `parentFields`, the loaded options may still be those for another value of the parent field, such as the
  // models of another make. Don't check the selection against them.
  if (dependency && !parentFields) return value;
  const offeredOptions = getFieldOptions(field, form);
  const isLoading = !offeredOptions;
  if (isLoading) return value;
  const remaining = value.dataArray.flatMap((selected) => {
    const option = offeredOptions.find(({ id }) => String(id) === String(selected.id));
    // Update the option's name, because the user may have switched the language since the draft was stored.
    return option ? { ...selected, value: getFormOptionName(option) } : [];
  });
  return remaining.length ? { ...value, dataArray: remaining } : undefined;
}
