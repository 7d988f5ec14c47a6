import { type ComponentRef, type ReactNode, type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { type Role, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { isRTL } from '@/platform/flags';
import { type Box, beside, type Size } from './beside';
import { ModalArea } from './ModalArea';
import { Overlay, useOverlayHost } from './OverlayHost';
import { useOnTop } from './useOnTop';

type Props = {
  /** What it opens next to. */
  anchor: RefObject<ComponentRef<typeof View> | null>;
  /** A tap outside, the back key and Escape ask for this. */
  onClose: () => void;
  /** Which edge lines up with the anchor's. */
  align?: 'start' | 'end';
  /** Room between the anchor and the panel. */
  gap?: number;
  label?: string;
  role?: Role;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A menu or list that opens next to its button, above everything else, and stays on screen. */
export function Popover(panel: Props) {
  const { onClose } = panel;
  const onTop = useOnTop();
  useEffect(() => {
    if (!onTop) onClose();
  }, [onTop, onClose]);
  return (
    <Overlay>
      <Panel {...panel} />
    </Overlay>
  );
}

function Panel(props: Props) {
  const { anchor, onClose, align = 'end', gap = 0, label, role = 'menu', style, children } = props;
  const { view: host } = useOverlayHost();
  const window = useWindowDimensions();
  const [room, setRoom] = useState<Size>();
  const [button, setButton] = useState<Box>();
  const [size, setSize] = useState<Size>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a turned or resized window moves the anchor.
  useLayoutEffect(() => {
    const view = host.current;
    if (!view) return;
    view.measure((_x, _y, width, height) => setRoom({ width, height }));
    anchor.current?.measureLayout(view, (x, y, width, height) => setButton({ x, y, width, height }));
  }, [host, anchor, window.width, window.height]);

  const place = room && button && size && beside(button, size, room, { align, gap, rtl: isRTL });
  return (
    <ModalArea label={label} onClose={onClose}>
      <View
        role={role}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        style={[styles.panel, style, place ?? styles.unplaced]}
      >
        {children}
      </View>
    </ModalArea>
  );
}

const styles = StyleSheet.create({
  panel: { position: 'absolute' },
  unplaced: { opacity: 0 },
});
