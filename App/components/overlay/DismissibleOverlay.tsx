import { type ComponentRef, type ReactNode, useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Pressable, PressedButtonContext } from '@/components/Pressable';
import { useOverlayFocus } from './useOverlayFocus';
import { useOverlayKeyHandlers } from './useOverlayKeyHandlers';
import { focusInBrowser } from './useRestoreFocusOnClose';

type Props = {
  label?: string;
  /** Called for taps outside the content, the back button and the Escape key. */
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Overlay that blocks touches and screen readers from reaching the screen below until it is closed. */
export function DismissibleOverlay({ label, onClose, style, children }: Props) {
  const area = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => focusInBrowser(area), []);
  useOverlayKeyHandlers(onClose);
  useOverlayFocus(area);
  return (
    <PressedButtonContext value={undefined}>
      <View
        ref={area}
        tabIndex={-1}
        collapsable={false}
        role="dialog"
        aria-modal
        // On an iPhone, `View` ignores `aria-modal`. On Android, `OverlayHost` hides the content below.
        accessibilityViewIsModal
        aria-label={label}
        onAccessibilityEscape={onClose}
        style={[styles.area, style]}
      >
        <Pressable tabIndex={-1} aria-hidden style={StyleSheet.absoluteFill} onPress={onClose} />
        {children}
      </View>
    </PressedButtonContext>
  );
}

const styles = StyleSheet.create({ area: { ...StyleSheet.absoluteFill, outlineWidth: 0 } });
