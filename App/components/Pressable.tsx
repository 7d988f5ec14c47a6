import { type ComponentProps, createContext, useContext } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is the component to use instead.
import { type GestureResponderEvent, Pressable as ReactNativePressable } from 'react-native';
import { lastPressedButton, type PressedButton } from '@/platform/screenReader';

/**
 * Stores the button that was pressed last. Each dialog has its own value. Menus have none, because their buttons
 * disappear with them.
 */
export const PressedButtonContext = createContext<PressedButton | undefined>(lastPressedButton);

/** React Native's `Pressable`. A screen reader returns to it when the screen, dialog or menu that it has opened closes. */
export function Pressable({ onPress, ...rest }: ComponentProps<typeof ReactNativePressable>) {
  const pressedButton = useContext(PressedButtonContext);
  const handlePress = (event: GestureResponderEvent) => {
    // In component tests, there may be no event.
    const button = event?.currentTarget;
    if (pressedButton && typeof button === 'object') pressedButton.current = button;
    onPress?.(event);
  };
  return <ReactNativePressable {...rest} onPress={onPress && handlePress} />;
}
