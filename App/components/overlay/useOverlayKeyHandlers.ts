import { type ComponentRef, type RefObject, useEffect } from 'react';
import { BackHandler, type View } from 'react-native';

/** Makes Android's back button close a menu instead of leaving the screen. */
export function useOverlayKeyHandlers(_panel: RefObject<ComponentRef<typeof View> | null>, onClose: () => void) {
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      onClose();
      return true;
    });
    return () => subscription.remove();
  }, [onClose]);
}
