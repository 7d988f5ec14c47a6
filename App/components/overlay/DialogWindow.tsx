import type { ReactNode } from 'react';
import { Modal } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { __iOS__ } from '@/platform/flags';
import { useRestoreFocusOnClose } from './useRestoreFocusOnClose';

type Props = { label?: string; opensOverDialogs?: boolean; onBack?: () => void; children: ReactNode };

/**
 * Native window that contains a dialog. iOS can't open a second `Modal` on top of another one, so dialogs with
 * `opensOverDialogs` use a `FullWindowOverlay` on iOS.
 */
export function DialogWindow({ label, opensOverDialogs, onBack, children }: Props) {
  useRestoreFocusOnClose();
  if (__iOS__ && opensOverDialogs) return <FullWindowOverlay>{children}</FullWindowOverlay>;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      aria-label={label}
      onRequestClose={() => onBack?.()}
    >
      {children}
    </Modal>
  );
}
