import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { PressedButtonContext } from '@/components/Pressable';
import { __iOS__ } from '@/platform/flags';
import type { PressedButton } from '@/platform/screenReader';
import { useDialogFocus } from './useOverlayFocus';

type Props = {
  label?: string;
  opensOverDialogs?: boolean;
  /** Whether the opening animation has ended. */
  hasOpened: boolean;
  onBack?: () => void;
  children: ReactNode;
};

/**
 * Native window that contains a dialog. iOS can't open a second `Modal` on top of another one, so dialogs with
 * `opensOverDialogs` use a `FullWindowOverlay` on iOS.
 */
export function DialogWindow({ label, opensOverDialogs, hasOpened, onBack, children }: Props) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const [pressedButton] = useState<PressedButton>({});
  useDialogFocus(view, hasOpened);
  const content = (
    <PressedButtonContext value={pressedButton}>
      <View ref={view} collapsable={false} style={styles.fill}>
        {children}
      </View>
    </PressedButtonContext>
  );
  if (__iOS__ && opensOverDialogs) return <FullWindowOverlay>{content}</FullWindowOverlay>;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      aria-label={label}
      onRequestClose={() => onBack?.()}
    >
      {content}
    </Modal>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
