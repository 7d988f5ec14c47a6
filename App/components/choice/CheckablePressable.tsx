import type { PressableProps } from 'react-native';
import { Pressable } from '@/components/Pressable';
import { getSpaceKeyProps } from './getSpaceKeyProps';

type Props = Omit<PressableProps, 'onPress'> & {
  role: 'checkbox' | 'radio' | 'switch' | 'option';
  checked: boolean;
  onPress?: () => void;
};

/** Touch area of a checkbox, radio button, switch or option. Tells screen readers whether it is checked. */
export function CheckablePressable({ checked, onPress, disabled, ...rest }: Props) {
  // `onPress` never gets the press event, whatever pressed the control.
  const press = disabled || !onPress ? undefined : () => onPress();
  const ariaState = rest.role === 'option' ? { 'aria-selected': checked } : { 'aria-checked': checked };
  return <Pressable {...ariaState} {...rest} {...getSpaceKeyProps(press)} disabled={disabled} onPress={press} />;
}
