import { createContext, useContext, useSyncExternalStore } from 'react';
import type { TextFieldProps } from '@/components/inputs/TextField';
import { type FormModel, isFieldLocked, isFieldRequired } from './FormModel';
import type { FieldValue, FormFieldSpec } from './formSpec';
import { getFieldRules } from './validateField';

export interface FormModelContextValue {
  form: FormModel;
  /** Translation functions: `label` for the keys of field labels, `message` for the keys of error messages. */
  label: (key: string) => string;
  message: (key: string, values?: { number?: number }) => string;
  /** Opens the screen on which a field's options are picked. */
  openPicker: (field: FormFieldSpec) => void;
  /** Shows or hides a loading overlay, for example while pictures are being prepared. */
  setPageBusy?: (isBusy: boolean) => void;
  /** Replaces the default text input, for example with one that works inside a bottom sheet. */
  renderInput?: TextFieldProps['render'];
}

export const FormModelContext = createContext<FormModelContextValue | undefined>(undefined);

export function useFormModelContext(): FormModelContextValue {
  const context = useContext(FormModelContext);
  if (!context) throw new Error('A form row stands outside a form');
  return context;
}

/**
 * Selects a value of the form, and re-renders the component when that value changes. `select` must not create a new
 * object on each call, because that would count as a change.
 */
export function useFormSelector<Value>(select: (form: FormModel) => Value): Value {
  const { form } = useFormModelContext();
  const getSnapshot = () => select(form);
  return useSyncExternalStore(form.subscribe, getSnapshot, getSnapshot);
}

/**
 * Returns the props of a form row. A field with several values has a row for each value, with an `errorKey` of its own,
 * such as "phone.1".
 */
export function useFieldProps(field: FormFieldSpec, errorKey = field.name) {
  const { form, label, message } = useFormModelContext();
  const error = useFormSelector(({ errors }) => errors[errorKey]);
  return {
    title: label(field.label),
    value: useFormSelector(({ state }) => state.values[field.name]),
    error: error && message(error, { number: getFieldRules(field, form.state).minLength?.value }),
    required: useFormSelector(({ state }) => isFieldRequired(field, state)),
    disabled: useFormSelector(({ state }) => isFieldLocked(field, state)),
    change: (value: FieldValue) => form.change(field.name, value),
  };
}
