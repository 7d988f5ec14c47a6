import { type ReactNode, type RefObject, useLayoutEffect, useRef, useState } from 'react';
import {
  Pressable,
  type Role,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { isRTL } from '@/platform/flags';
import { Overlay, useOverlayHost } from './OverlayHost';
import { useOverlayKeys } from './useOverlayKeys';

type Props = {
  visible: boolean;
  /** What it opens next to. */
  anchor: RefObject<View | null>;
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
export function Popover({ visible, ...panel }: Props) {
  if (!visible) return null;
  return (
    <Overlay>
      <Panel {...panel} />
    </Overlay>
  );
}

type Size = { width: number; height: number };
type Box = Size & { x: number; y: number };

const EDGE = 8;

function Panel(props: Omit<Props, 'visible'>) {
  const { anchor, onClose, align = 'end', gap = 0, label, role = 'menu', style, children } = props;
  const { view: host } = useOverlayHost();
  const panel = useRef<View>(null);
  const window = useWindowDimensions();
  const [room, setRoom] = useState<Size>();
  const [button, setButton] = useState<Box>();
  const [size, setSize] = useState<Size>();
  useOverlayKeys(panel, anchor, onClose);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a turned or resized window moves the anchor.
  useLayoutEffect(() => {
    const view = host.current;
    if (!view) return;
    view.measure((_x, _y, width, height) => setRoom({ width, height }));
    anchor.current?.measureLayout(view, (x, y, width, height) => setButton({ x, y, width, height }));
  }, [host, anchor, window.width, window.height]);

  const place = room && button && size && beside(button, size, room, align, gap);
  return (
    <>
      <Pressable tabIndex={-1} aria-hidden style={StyleSheet.absoluteFill} onPress={onClose} />
      <View
        ref={panel}
        tabIndex={-1}
        role={role}
        aria-label={label}
        aria-modal
        onAccessibilityEscape={onClose}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        style={[styles.panel, style, place ?? styles.unplaced]}
      >
        {children}
      </View>
    </>
  );
}

/** Under the anchor, or over it where only there is room. */
function beside(button: Box, size: Size, room: Size, align: 'start' | 'end', gap: number): ViewStyle {
  const under = button.y + button.height + gap;
  const over = button.y - gap - size.height;
  const top = under + size.height <= room.height - EDGE || over < EDGE ? under : over;
  const toRight = (align === 'end') !== isRTL;
  const left = toRight ? button.x + button.width - size.width : button.x;
  const kept = (at: number, length: number, space: number) => Math.max(EDGE, Math.min(at, space - length - EDGE));
  const fromLeft = kept(left, size.width, room.width);
  return {
    top: kept(top, size.height, room.height),
    start: isRTL ? room.width - fromLeft - size.width : fromLeft,
  };
}

const styles = StyleSheet.create({
  panel: { position: 'absolute' },
  unplaced: { opacity: 0 },
});
