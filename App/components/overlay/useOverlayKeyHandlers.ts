import { useEffect } from 'react';
import { BackHandler } from 'react-native';

/** Makes Android's back button close a menu instead of leaving the screen. */
export function useOverlayKeyHandlers(onClose: () => void) {
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      onClose();
      return true;
    });
    return () => subscription.remove();
  }, [onClose]);
}
