import { useCallback, useContext } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { toAlertOptions } from '@/components/alert/toAlertOptions';
import { registerDevice } from '@/store/pushTokens/registerDevice';

/**
 * Registers the phone for push notifications. If the user has turned them off, an alert offers to open the settings.
 */
export function useRegisterDevice() {
  const { showAlert } = useContext(AlertContext);
  // The same function on every render, because callers use it in effects.
  const registerDeviceWrapper = useCallback(() => {
    void registerDevice((request) => showAlert({ ...toAlertOptions(request), isMinor: true }));
  }, [showAlert]);
  return { registerDeviceWrapper };
}
