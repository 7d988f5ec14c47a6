import type { ScrollViewProps } from 'react-native';
import { AvoidSoftInput } from 'react-native-avoid-softinput';

/** Lifts the screen above the soft keyboard. */
export type SoftInput = {
  /** Once, when the app starts: on, and alike on both platforms. */
  configure(): void;
  setEnabled(enabled: boolean): void;
  /** Reports the keyboard's height in points, 0 when it closes; returns the stop function. */
  onHeight(listener: (height: number) => void): () => void;
  /** For a list that the keyboard may cover: how a drag closes it. */
  whenDragged: ScrollViewProps['keyboardDismissMode'];
};

export const softInput: SoftInput = {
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
