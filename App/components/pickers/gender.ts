import { useState } from 'react';
import { type InputFieldProps, settingsOf } from '@/components/inputs/inputSettings';

export type GenderPickerProps = InputFieldProps & {
  /** Gets the picked label; the empty text takes the choice back. */
  completionFunction?: (label: string) => void;
};

/** A form's own value comes first; without one the field remembers what was picked. */
export function useGender({ completionFunction, ...props }: GenderPickerProps) {
  const [picked, setPicked] = useState('');
  const choose = (label: string) => {
    setPicked(label);
    completionFunction?.(label);
  };
  const settings = settingsOf(props);
  const gender = settings.value ?? picked;
  return { gender, choose, field: { ...settings, value: gender } };
}
