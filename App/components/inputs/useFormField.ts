import {
  type Control,
  type FieldPath,
  type FieldValues,
  type PathValue,
  type UseControllerProps,
  useController,
} from 'react-hook-form';

/** The props that bind an input to a field of a form. */
export type HookFormFieldProps<Form extends FieldValues> = {
  control: Control<Form>;
  name: FieldPath<Form>;
  rules?: UseControllerProps<Form>['rules'];
};

/** Binds a component to its field: only that field's changes draw it again. `start` is the value of a form that has none. */
export function useFormField<Form extends FieldValues>(
  { control, name, rules }: HookFormFieldProps<Form>,
  start?: string | boolean,
) {
  // The form's type is known where the field is placed, not here.
  const defaultValue = start as PathValue<Form, FieldPath<Form>>;
  const { field, fieldState } = useController({ control, name, rules, defaultValue });
  return { ...field, value: field.value as unknown, error: fieldState.error?.message ?? '' };
}
