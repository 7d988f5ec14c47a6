import type { ScrollViewProps } from 'react-native';
import { AvoidSoftInput } from 'react-native-avoid-softinput';

/** Moves the screen's content up when the soft keyboard opens. */
export type KeyboardAvoidance = {
  /** Enables keyboard avoidance, with the same behaviour on Android and iOS. Called once when the app starts. */
  configure(): void;
  setEnabled(enabled: boolean): void;
  /** Reports the keyboard's height in points, 0 when it closes. Returns the unsubscribe function. */
  onHeight(listener: (height: number) => void): () => void;
  /** The `keyboardDismissMode` for lists that the keyboard may partly cover. Dragging the list closes the keyboard. */
  whenDragged: ScrollViewProps['keyboardDismissMode'];
};

export const keyboardAvoidance: KeyboardAvoidance = {
  configure() {
    AvoidSoftInput.setShouldMimicIOSBehavior(true);
    AvoidSoftInput.setShowAnimationDuration(100);
    AvoidSoftInput.setHideAnimationDuration(100);
    AvoidSoftInput.setEnabled(true);
  },
  setEnabled: (enabled) => AvoidSoftInput.setEnabled(enabled),
  onHeight(listener) {
    const subscription = AvoidSoftInput.onSoftInputHeightChange(({ softInputHeight }) => listener(softInputHeight));
    return () => subscription.remove();
  },
  whenDragged: 'on-drag',
};
