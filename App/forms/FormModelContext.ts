import { createContext, useContext, useSyncExternalStore } from 'react';
import type { TextFieldProps } from '@/components/inputs/TextField';
import { type FormModel, isFieldLocked, isFieldRequired } from './FormModel';
import type { FieldValue, FormFieldSpec } from './formSpec';
import { getFieldRules } from './validateField';

export interface FormModelContextValue {
  form: FormModel;
  /** `label` and `message` translate the keys of labels and error messages. */
  label: (key: string) => string;
  message: (key: string, values?: { number?: number }) => string;
  /** Opens the screen on which a field's options are picked. */
  open: (field: FormFieldSpec) => void;
  /** Shows or hides a loading overlay, for example while pictures are being prepared. */
  wait?: (isWaiting: boolean) => void;
  /** Renders the text input instead of the default one, for example an input that works inside a bottom sheet. */
  drawInput?: TextFieldProps['render'];
}

export const FormModelContext = createContext<FormModelContextValue | undefined>(undefined);

export function useFormModelContext(): FormModelContextValue {
  const parts = useContext(FormModelContext);
  if (!parts) throw new Error('A form row stands outside a form');
  return parts;
}

/**
 * Selects a value of the form, and re-renders the component when that value changes. `read` must not create a new
 * object on each call, because that would count as a change.
 */
export function useFormSelector<Value>(read: (form: FormModel) => Value): Value {
  const { form } = useFormModelContext();
  const getSnapshot = () => read(form);
  return useSyncExternalStore(form.subscribe, getSnapshot, getSnapshot);
}

/**
 * Returns the props for a field's row. If the field has several values, each has a row and an error of its own: `row`
 * is the row's name, such as "phone.1".
 */
export function useFieldProps(field: FormFieldSpec, row = field.name) {
  const { form, label, message } = useFormModelContext();
  const error = useFormSelector(({ errors }) => errors[row]);
  return {
    title: label(field.label),
    value: useFormSelector(({ state }) => state.values[field.name]),
    error: error && message(error, { number: getFieldRules(field, form.state).minLength?.value }),
    required: useFormSelector(({ state }) => isFieldRequired(field, state)),
    disabled: useFormSelector(({ state }) => isFieldLocked(field, state)),
    change: (value: FieldValue) => form.change(field.name, value),
  };
}
