import { useContext, useState } from 'react';
import { AlertContext, alertOptions } from '@/components/alert';
import { shell } from '@/store/shell';

/** Registers the phone for push messages; what the user must know or allow first is asked in the app's dialog. */
export function useRegisterDevice() {
  const { showAlert } = useContext(AlertContext);
  const [registerDeviceWrapper] = useState(() => () => {
    shell.registerDevice?.((request) => showAlert(alertOptions(request)));
  });
  return { registerDeviceWrapper };
}
