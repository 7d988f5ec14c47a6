import { useState } from 'react';
import { type FlatOrNestedInputProps, toTextInputProps } from '@/components/inputs/inputProps';

export type GenderPickerProps = FlatOrNestedInputProps & {
  /** Called with the selected label, or with an empty string if the selection was cleared. */
  completionFunction?: (label: string) => void;
};

/**
 * State and input props of a gender field. Without a `value`, the field is uncontrolled and stores the selected gender
 * itself.
 */
export function useGenderField({ completionFunction, ...props }: GenderPickerProps) {
  const [selectedGender, setSelectedGender] = useState('');
  const selectGender = (label: string) => {
    setSelectedGender(label);
    completionFunction?.(label);
  };
  const inputProps = toTextInputProps(props);
  const gender = inputProps.value ?? selectedGender;
  return { gender, selectGender, field: { ...inputProps, value: gender } };
}
