import { createContext, useContext, useSyncExternalStore } from 'react';
import type { TextFieldProps } from '@/components/inputs/TextField';
import { type Form, isFieldLocked, isFieldRequired } from './Form';
import type { FieldValue, FormFieldSpec } from './formSpec';
import { getFieldRules } from './validateField';

export interface FormContextValue {
  form: Form;
  /** Translate the keys of labels and of error messages. */
  label: (key: string) => string;
  message: (key: string, values?: { number?: number }) => string;
  /** Opens the screen on which a field's options are picked. */
  open: (field: FormFieldSpec) => void;
  /** Shows a loading overlay, for example while pictures are being prepared. */
  wait?: (isWaiting: boolean) => void;
  /** Renders the native text input, for example one that works inside a bottom sheet. */
  drawInput?: TextFieldProps['render'];
}

export const FormContext = createContext<FormContextValue | undefined>(undefined);

export function useFormContext(): FormContextValue {
  const parts = useContext(FormContext);
  if (!parts) throw new Error('A form row stands outside a form');
  return parts;
}

/** Reads the form, and renders again when the result changes. `read` must not create a new object on each call. */
export function useFormState<Value>(read: (form: Form) => Value): Value {
  const { form } = useFormContext();
  const getSnapshot = () => read(form);
  return useSyncExternalStore(form.subscribe, getSnapshot, getSnapshot);
}

/** Props for the row of a field. If the field has several rows, `row` is the name of one, which has its own error. */
export function useFieldProps(field: FormFieldSpec, row = field.name) {
  const { form, label, message } = useFormContext();
  const error = useFormState(({ errors }) => errors[row]);
  return {
    title: label(field.label),
    value: useFormState(({ state }) => state.values[field.name]),
    error: error && message(error, { number: getFieldRules(field, form.state).minLength?.value }),
    required: useFormState(({ state }) => isFieldRequired(field, state)),
    disabled: useFormState(({ state }) => isFieldLocked(field, state)),
    change: (value: FieldValue) => form.change(field.name, value),
  };
}
