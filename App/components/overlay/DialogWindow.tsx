import type { ReactNode } from 'react';
import { Modal } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { __iOS__ } from '@/platform/flags';
import { useFocusBack } from './useFocusBack';

type Props = { label?: string; anywhere?: boolean; onBack?: () => void; children: ReactNode };

/**
 * What a dialog is drawn in. An iPhone shows no second modal beside an open one, so a dialog that may come up anywhere
 * lies above all of them there.
 */
export function DialogWindow({ label, anywhere, onBack, children }: Props) {
  useFocusBack();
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
