import type { ReactNode } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Spinner } from '@/components/loaders/Spinner';
import { useRestoreFocusOnClose } from '@/components/overlay/useRestoreFocusOnClose';
import { Pressable } from '@/components/Pressable';
import { __iOS__ } from '@/platform/flags';

export type ButtonProps = {
  title?: string;
  onPress?: (event: GestureResponderEvent) => void;
  viewProps?: StyleProp<ViewStyle>;
  btnStyle?: StyleProp<ViewStyle>;
  textProps?: StyleProp<TextStyle>;
  spinner?: boolean;
};

type Props = ButtonProps & {
  frameStyle: StyleProp<ViewStyle>;
  touchStyle?: StyleProp<ViewStyle>;
  spinnerColor?: string;
  spinnerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  activeOpacity?: number;
  children: ReactNode;
};

/** Frame and touch area of a button. With `spinner`, it shows a spinner instead of its content and ignores presses. */
export function ButtonFrame(props: Props) {
  const {
    title,
    onPress,
    viewProps,
    btnStyle,
    spinner = false,
    frameStyle,
    touchStyle = buttonStyles.fill,
    disabled = false,
  } = props;
  const { spinnerColor, spinnerStyle = buttonStyles.spinner, activeOpacity = 0.2, children } = props;
  // In browsers, a button loses the focus while the spinner disables it. This hook gives it back.
  useRestoreFocusOnClose(spinner);
  return (
    <View style={[frameStyle, viewProps]}>
      <Pressable
        role="button"
        aria-label={title}
        aria-busy={spinner}
        disabled={spinner || disabled}
        onPress={onPress}
        style={({ pressed }) => [touchStyle, btnStyle, pressed && { opacity: activeOpacity }]}
      >
        {spinner ? <Spinner animating spinnerColor={spinnerColor} style={spinnerStyle} /> : children}
      </Pressable>
    </View>
  );
}

const fill: ViewStyle = { flex: 1, width: '100%', alignItems: 'center', justifyContent: 'center' };

export const buttonStyles = StyleSheet.create({
  fill: { ...fill, paddingTop: __iOS__ ? 2 : 0 },
  fillEven: fill,
  spinner: { paddingHorizontal: 15 },
});
