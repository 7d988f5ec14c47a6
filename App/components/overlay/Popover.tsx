import { type ComponentRef, type ReactNode, type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { type Role, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { isRTL } from '@/platform/flags';
import { DismissibleOverlay } from './DismissibleOverlay';
import { type ElementRect, type ElementSize, getPopoverPosition } from './getPopoverPosition';
import { OverlayPortal, useOverlayHost } from './OverlayHost';
import { useIsScreenFocused } from './useIsScreenFocused';

type Props = {
  anchor: RefObject<ComponentRef<typeof View> | null>;
  onClose: () => void;
  /** Edge of the popover that is aligned with the same edge of its anchor. */
  align?: 'start' | 'end';
  gap?: number;
  label?: string;
  role?: Role;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Menu or list that opens next to a button, above all other content and within the screen. */
export function Popover(popoverProps: Props) {
  const { onClose } = popoverProps;
  const isScreenFocused = useIsScreenFocused();
  useEffect(() => {
    if (!isScreenFocused) onClose();
  }, [isScreenFocused, onClose]);
  return (
    <OverlayPortal>
      <PopoverPanel {...popoverProps} />
    </OverlayPortal>
  );
}

function PopoverPanel(props: Props) {
  const { anchor, onClose, align = 'end', gap = 0, label, role = 'menu', style, children } = props;
  const { view: host } = useOverlayHost();
  const window = useWindowDimensions();
  const [hostSize, setHostSize] = useState<ElementSize>();
  const [anchorRect, setAnchorRect] = useState<ElementRect>();
  const [panelSize, setPanelSize] = useState<ElementSize>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: measures again after the window was rotated or resized.
  useLayoutEffect(() => {
    const view = host.current;
    if (!view) return;
    view.measure((_x, _y, width, height) => setHostSize({ width, height }));
    anchor.current?.measureLayout(view, (x, y, width, height) => setAnchorRect({ x, y, width, height }));
  }, [host, anchor, window.width, window.height]);

  const position =
    hostSize &&
    anchorRect &&
    panelSize &&
    getPopoverPosition(anchorRect, panelSize, hostSize, { align, gap, rtl: isRTL });
  return (
    <DismissibleOverlay label={label} onClose={onClose}>
      <View
        role={role}
        onLayout={({ nativeEvent }) => setPanelSize(nativeEvent.layout)}
        style={[styles.panel, style, position ?? styles.unmeasured]}
      >
        {children}
      </View>
    </DismissibleOverlay>
  );
}

const styles = StyleSheet.create({
  panel: { position: 'absolute' },
  unmeasured: { opacity: 0 },
});
