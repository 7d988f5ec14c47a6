import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { nativeDriverConfig, useAnimatedValue } from '@/components/hooks/useAnimatedValue';
import { Pressable } from '@/components/Pressable';
import { isRTL } from '@/platform/flags';
import { beginInteraction } from '@/platform/interactions';
import { DialogWindow } from './DialogWindow';
import { OverlayHost } from './OverlayHost';
import { useIsScreenFocused } from './useIsScreenFocused';

type Props = {
  visible: boolean;
  /** Announced by screen readers when the dialog opens. */
  label?: string;
  /** Allows the dialog to open on top of another one. */
  opensOverDialogs?: boolean;
  /** Side from which the content slides in. Without it, the content fades in. */
  slidesFrom?: 'bottom' | 'end';
  /** Durations of the opening and closing animations, in milliseconds. */
  openDuration?: number;
  closeDuration?: number;
  backdrop?: string;
  /** Hides the content during the opening and closing animations. */
  hiddenWhileAnimating?: boolean;
  onPressOutside?: () => void;
  /** Called for the back button and the Escape key. Without it, they do nothing. */
  onBack?: () => void;
  onHidden?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * Base component of all dialogs and sheets. Covers the whole screen including the status bar, and can contain menus and
 * dropdowns.
 */
export function Dialog(props: Props) {
  const {
    label,
    slidesFrom,
    openDuration = 250,
    closeDuration = 200,
    backdrop = 'transparent',
    hiddenWhileAnimating = false,
  } = props;
  // Hides the dialog while its screen is in the background, for example after the user has tapped a notification that
  // opens another screen.
  const visible = useIsScreenFocused() && props.visible;
  const window = useWindowDimensions();
  const progress = useAnimatedValue(0);
  const [open, setOpen] = useState(visible);
  const [hasOpened, setHasOpened] = useState(false);
  if (visible && !open) setOpen(true);

  const onHidden = useRef(props.onHidden);
  useEffect(() => {
    onHidden.current = props.onHidden;
  });
  useEffect(() => {
    if (!open) return;
    setHasOpened(false);
    const endInteraction = beginInteraction();
    const animation = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: visible ? openDuration : closeDuration,
      ...nativeDriverConfig,
    });
    animation.start(({ finished }) => {
      if (!finished) return;
      if (visible) {
        endInteraction();
        return setHasOpened(true);
      }
      setOpen(false);
      onHidden.current?.();
    });
    return () => {
      animation.stop();
      // When the dialog closes, this cleanup runs after its native window has disappeared. Ending the interaction
      // earlier would start tasks of `runAfterInteractions` too soon: they may open a picker, which iOS can't do while
      // the window is open.
      endInteraction();
    };
  }, [visible, open, openDuration, closeDuration, progress]);

  if (!open) return null;
  const hiddenOffset = slidesFrom === 'bottom' ? window.height : isRTL ? -window.width : window.width;
  const offset = progress.interpolate({ inputRange: [0, 1], outputRange: [hiddenOffset, 0] });
  const entranceStyles = {
    bottom: { transform: [{ translateY: offset }] },
    end: { transform: [{ translateX: offset }] },
    fade: { opacity: hiddenWhileAnimating && !hasOpened ? 0 : progress },
  };
  return (
    <DialogWindow label={label} opensOverDialogs={props.opensOverDialogs} hasOpened={hasOpened} onBack={props.onBack}>
      <OverlayHost>
        {/* Ignores touches during the closing animation, so that a second tap can't confirm again. */}
        <View
          collapsable={false}
          onAccessibilityEscape={props.onBack}
          style={[styles.fill, !visible && styles.ignoresTouches]}
        >
          <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: backdrop, opacity: progress }]} />
          <Animated.View style={[styles.fill, styles.place, props.style, entranceStyles[slidesFrom ?? 'fade']]}>
            {props.children}
          </Animated.View>
          {/* Closes the dialog on a tap outside the content. Hidden from the keyboard, whose users press Escape or a
              button of the dialog. It comes after the content, so that the content gets the focus. */}
          <Pressable tabIndex={-1} aria-hidden style={StyleSheet.absoluteFill} onPress={props.onPressOutside} />
        </View>
      </OverlayHost>
    </DialogWindow>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  place: { zIndex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  ignoresTouches: { pointerEvents: 'none' },
});
