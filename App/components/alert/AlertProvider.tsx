import { createContext, type ReactNode, useRef, useState } from 'react';
import { FlashHost } from './FlashHost';
import { type AlertHandle, ZelAlert } from './ZelAlert';

/** `const { showAlert, closeAlert } = useContext(AlertContext)`: the app's one dialog. */
export const AlertContext = createContext<AlertHandle>({ showAlert: () => null, closeAlert: () => null });

/** Mounted once, around every screen. */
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
      <FlashHost />
    </AlertContext>
  );
}
