import { createContext, useContext, useSyncExternalStore } from 'react';
import type { TextFieldProps } from '@/components/inputs/TextField';
import type { Form } from './Form';
import type { FormFieldSpec } from './formSpec';

/** What the rows of a form share. */
export interface FormParts {
  form: Form;
  /** The texts of labels, and of what is wrong. */
  label: (key: string) => string;
  message: (key: string, values?: { number?: number }) => string;
  /** Opens the picker of a row. */
  open: (field: FormFieldSpec) => void;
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
