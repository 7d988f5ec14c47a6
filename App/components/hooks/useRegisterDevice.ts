import { useContext, useState } from 'react';
import { AlertContext } from '@/components/alert/AlertProvider';
import { alertOptions } from '@/components/alert/alertOptions';
import { registerDevice } from '@/store/pushTokens/registerDevice';

/** Registers the phone for push messages; what the user must know or allow first is asked in the app's dialog. */
export function useRegisterDevice() {
  const { showAlert } = useContext(AlertContext);
  const [registerDeviceWrapper] = useState(() => () => {
    void registerDevice((request) => showAlert(alertOptions(request)));
  });
  return { registerDeviceWrapper };
}
