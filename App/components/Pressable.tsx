import { type ComponentProps, createContext, useContext } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is the component to use instead.
import { type GestureResponderEvent, Pressable as ReactNativePressable } from 'react-native';
import { lastPressedButton } from '@/platform/screenReader';

/** Whether the component belongs to a menu. */
export const IsInMenuContext = createContext(false);

/** React Native's `Pressable`. A screen reader returns to it when the screen or menu that it has opened closes. */
export function Pressable({ onPress, ...rest }: ComponentProps<typeof ReactNativePressable>) {
  const isInMenu = useContext(IsInMenuContext);
  const handlePress = (event: GestureResponderEvent) => {
    // In component tests, there may be no event.
    const button = event?.currentTarget;
    // The buttons of a menu disappear with it, so the screen reader returns to the button that opened the menu.
    if (!isInMenu && typeof button === 'object') lastPressedButton.current = button;
    onPress?.(event);
  };
  return <ReactNativePressable {...rest} onPress={onPress && handlePress} />;
}
