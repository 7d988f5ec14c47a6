import { useContext, useState } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { toAlertOptions } from '@/components/alert/toAlertOptions';
import { registerDevice } from '@/store/pushTokens/registerDevice';

/**
 * Registers the phone for push notifications. If the user has turned them off, an alert offers to open the settings.
 */
export function useRegisterDevice() {
  const { showAlert } = useContext(AlertContext);
  const [registerDeviceWrapper] = useState(() => () => {
    void registerDevice((request) => showAlert(toAlertOptions(request)));
  });
  return { registerDeviceWrapper };
}
