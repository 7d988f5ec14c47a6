import { type Ref, useState } from 'react';
import type { TextInput } from 'react-native';
import type { PaperInputProps } from '@/components/inputs/PaperInput';

export type GenderPickerProps = {
  ref?: Ref<TextInput>;
  /** Among them the form's `value`, where the field belongs to a form. */
  inputField?: PaperInputProps;
  /** Gets the picked label; the empty text takes the choice back. */
  completionFunction?: (label: string) => void;
};

/** A form's own value comes first; without one the field remembers what was picked. */
export function useGender({ inputField, completionFunction }: GenderPickerProps) {
  const [picked, setPicked] = useState('');
  const choose = (label: string) => {
    setPicked(label);
    completionFunction?.(label);
  };
  return { gender: inputField?.paperInputProps?.value ?? picked, choose };
}
