import { type ComponentProps, createContext, useContext } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is the component to use instead.
import { Pressable as ReactNativePressable } from 'react-native';
import { lastPressed } from '@/platform/screenReader';

/** Whether the component belongs to a menu. Its buttons disappear with it, so the screen reader can't return to them. */
export const IsInMenuContext = createContext(false);

/** React Native's `Pressable`. A screen reader returns to it when the screen or menu that it has opened closes. */
export function Pressable({ onPress, ...rest }: ComponentProps<typeof ReactNativePressable>) {
  const isInMenu = useContext(IsInMenuContext);
  return (
    <ReactNativePressable
      {...rest}
      onPress={
        onPress &&
        ((event) => {
          // In component tests, there may be no event.
          if (!isInMenu && typeof event?.currentTarget === 'object') lastPressed.current = event.currentTarget;
          onPress(event);
        })
      }
    />
  );
}
