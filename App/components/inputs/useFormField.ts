import {
  type Control,
  type FieldPath,
  type FieldValues,
  type PathValue,
  type UseControllerProps,
  useController,
} from 'react-hook-form';

export type HookFormFieldProps<Form extends FieldValues> = {
  control: Control<Form>;
  name: FieldPath<Form>;
  rules?: UseControllerProps<Form>['rules'];
};

/**
 * Connects a component to a form field. The component only re-renders when this field changes. `initialValue` is used
 * if the form has no default value for the field.
 */
export function useFormField<Form extends FieldValues>(
  { control, name, rules }: HookFormFieldProps<Form>,
  initialValue?: string | boolean,
) {
  // The cast is needed because the type of the field's value isn't known in this generic hook.
  const defaultValue = initialValue as PathValue<Form, FieldPath<Form>>;
  const { field, fieldState } = useController({ control, name, rules, defaultValue });
  return { ...field, value: field.value as unknown, error: fieldState.error?.message ?? '' };
}
