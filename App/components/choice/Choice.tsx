import { Pressable, type PressableProps } from 'react-native';
import { spaceKey } from './spaceKey';

type Props = Omit<PressableProps, 'onPress'> & {
  role: 'checkbox' | 'radio' | 'switch' | 'option';
  checked: boolean;
  onPress?: () => void;
};

/** A touch area that is chosen or not, and says so to a screen reader. */
export function Choice({ checked, onPress, disabled, ...rest }: Props) {
  const press = disabled ? undefined : onPress;
  const state = rest.role === 'option' ? { 'aria-selected': checked } : { 'aria-checked': checked };
  return <Pressable {...state} {...rest} {...spaceKey(press)} disabled={disabled} onPress={press && (() => press())} />;
}
