import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { offThread, useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { isRTL } from '@/platform/flags';
import { beginInteraction } from '@/platform/interactions';
import { DialogWindow } from './DialogWindow';
import { OverlayHost } from './OverlayHost';
import { useOnTop } from './useOnTop';

type Props = {
  visible: boolean;
  /** Read out as the dialog opens. */
  label?: string;
  /** It may come up while another dialog is open. */
  anywhere?: boolean;
  /** Where the content comes in from; without it the content fades in place. */
  from?: 'bottom' | 'end';
  /** Milliseconds in and out. */
  enter?: number;
  leave?: number;
  backdrop?: string;
  /** Keeps the content away until nothing moves. */
  hiddenWhileMoving?: boolean;
  onPressOutside?: () => void;
  /** The back key and Escape; without it they do nothing. */
  onBack?: () => void;
  /** Runs once the dialog has left the screen. */
  onHidden?: () => void;
  /** Places the content; centred by default. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Every dialog and sheet is drawn in this. It covers the status bar too, and can open menus and lists of its own. */
export function Dialog(props: Props) {
  const { label, from, enter = 250, leave = 200, backdrop = 'transparent', hiddenWhileMoving = false } = props;
  // A screen that a notification opens over the dialog's own must not seem to ask its question.
  const visible = useOnTop() && props.visible;
  const window = useWindowDimensions();
  const shown = useAnimatedValue(0);
  const [open, setOpen] = useState(visible);
  const [settled, setSettled] = useState(false);
  if (visible && !open) setOpen(true);

  const onHidden = useRef(props.onHidden);
  useEffect(() => {
    onHidden.current = props.onHidden;
  });
  useEffect(() => {
    if (!open) return;
    setSettled(false);
    const done = beginInteraction();
    const move = Animated.timing(shown, {
      toValue: visible ? 1 : 0,
      duration: visible ? enter : leave,
      ...offThread,
    });
    move.start(({ finished }) => {
      if (!finished) return;
      if (visible) {
        done();
        return setSettled(true);
      }
      setOpen(false);
      onHidden.current?.();
    });
    return () => {
      move.stop();
      // Only now the window of a dialog that leaves is gone: an iPhone opens no picker or sheet beside it.
      done();
    };
  }, [visible, open, enter, leave, shown]);

  if (!open) return null;
  const away = from === 'bottom' ? window.height : isRTL ? -window.width : window.width;
  const offset = shown.interpolate({ inputRange: [0, 1], outputRange: [away, 0] });
  const entrance = {
    bottom: { transform: [{ translateY: offset }] },
    end: { transform: [{ translateX: offset }] },
    place: { opacity: hiddenWhileMoving && !settled ? 0 : shown },
  };
  return (
    <DialogWindow label={label} anywhere={props.anywhere} onBack={props.onBack}>
      <OverlayHost>
        {/* Once it is leaving, a second tap must not confirm again. */}
        <View style={[styles.fill, !visible && styles.deaf]}>
          <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: backdrop, opacity: shown }]} />
          <Animated.View style={[styles.fill, styles.place, props.style, entrance[from ?? 'place']]}>
            {props.children}
          </Animated.View>
          {/* For fingers only, and behind the content, which gets the focus: keyboards go back or press cancel. */}
          <Pressable tabIndex={-1} aria-hidden style={StyleSheet.absoluteFill} onPress={props.onPressOutside} />
        </View>
      </OverlayHost>
    </DialogWindow>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  place: { zIndex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  deaf: { pointerEvents: 'none' },
});
