import { type ComponentRef, type RefObject, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/**
 * When the focused input grows by a line, scrolls the page by the same height, so that the line being typed stays above
 * the soft keyboard.
 */
export function useSoftInputKeyboard(
  scrollRef?: RefObject<Pick<ComponentRef<typeof ScrollView>, 'scrollTo'> | null>,
  scrollYRef?: RefObject<number>,
) {
  const focused = useRef(false);
  const lastHeight = useRef(0);
  return {
    onFocus: () => {
      focused.current = true;
    },
    onBlur: () => {
      focused.current = false;
    },
    /** Sets the height that the next growth is compared with. It is 0 at first. */
    setInputHeight: (height: number) => {
      lastHeight.current = height;
    },
    inputOnLayoutView:
      (isMultiline = false) =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        if (!isMultiline || !focused.current) return;
        const { height } = nativeEvent.layout;
        scrollRef?.current?.scrollTo({ y: (scrollYRef?.current ?? 0) + height - lastHeight.current });
        lastHeight.current = height;
      },
  };
}
