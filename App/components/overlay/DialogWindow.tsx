import type { ReactNode } from 'react';
import { Modal } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { __iOS__ } from '@/platform/flags';
import { useRestoreFocus } from './useRestoreFocus';

type Props = { label?: string; anywhere?: boolean; onBack?: () => void; children: ReactNode };

/**
 * Native window of a dialog. iOS can't show a second `Modal` next to an open one, so dialogs with `anywhere` are drawn
 * above all windows there.
 */
export function DialogWindow({ label, anywhere, onBack, children }: Props) {
  useRestoreFocus();
  if (__iOS__ && anywhere) return <FullWindowOverlay>{children}</FullWindowOverlay>;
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
