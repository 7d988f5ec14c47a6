import { createContext, type ReactNode, useRef, useState } from 'react';
import { FlashMessageHost } from './FlashMessageHost';
import { type AlertHandle, ZelAlert } from './ZelAlert';

/** Opens and closes the app's shared alert dialog: `const { showAlert } = useContext(AlertContext)`. */
export const AlertContext = createContext<AlertHandle>({ showAlert: () => null, closeAlert: () => null });

/** Renders the alert dialog and the flash messages. Mounted once, around all screens. */
export function AlertProvider({ children }: { children: ReactNode }) {
  const dialog = useRef<AlertHandle>(null);
  const [alert] = useState<AlertHandle>(() => ({
    showAlert: (options) => dialog.current?.showAlert(options),
    closeAlert: () => dialog.current?.closeAlert(),
  }));
  return (
    <AlertContext value={alert}>
      {children}
      <ZelAlert ref={dialog} />
      <FlashMessageHost />
    </AlertContext>
  );
}
