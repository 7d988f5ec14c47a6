import { createContext, useContext, useSyncExternalStore } from 'react';
import type { TextFieldProps } from '@/components/inputs/TextField';
import { rulesOf } from './checkField';
import { type Form, isLocked, isRequired } from './Form';
import type { FormFieldSpec, FormValue } from './formSpec';

/** What the rows of a form share. */
export interface FormParts {
  form: Form;
  /** The texts of labels, and of what is wrong. */
  label: (key: string) => string;
  message: (key: string, values?: { number?: number }) => string;
  /** Opens the picker of a row. */
  open: (field: FormFieldSpec) => void;
  /** Covers the form while a page of it waits for something. */
  wait?: (isWaiting: boolean) => void;
  /** Draws the native text inputs, such as those that a bottom sheet lifts above the keyboard. */
  drawInput?: TextFieldProps['render'];
}

export const FormContext = createContext<FormParts | undefined>(undefined);

export function useFormParts(): FormParts {
  const parts = useContext(FormContext);
  if (!parts) throw new Error('A form row stands outside a form');
  return parts;
}

/** Reads the form, and draws the component again when that gives something else. Give no new object each time. */
export function useFormState<Value>(read: (form: Form) => Value): Value {
  const { form } = useFormParts();
  const now = () => read(form);
  return useSyncExternalStore(form.subscribe, now, now);
}

/** What a field's row shows, and how it writes; `row` is the name of one of several. */
export function useRow(field: FormFieldSpec, row = field.name) {
  const { form, label, message } = useFormParts();
  const error = useFormState(({ errors }) => errors[row]);
  return {
    title: label(field.label),
    value: useFormState(({ state }) => state.values[field.name]),
    error: error && message(error, { number: rulesOf(field, form.state).minLength?.value }),
    required: useFormState(({ state }) => isRequired(field, state)),
    disabled: useFormState(({ state }) => isLocked(field, state)),
    change: (value: FormValue) => form.change(field.name, value),
  };
}
