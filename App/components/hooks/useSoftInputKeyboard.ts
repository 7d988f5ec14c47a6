import { type ComponentRef, type RefObject, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

const ignoreLayout = () => undefined;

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
  const scrollByGrowth = ({ nativeEvent }: LayoutChangeEvent) => {
    if (!focused.current) return;
    const { height } = nativeEvent.layout;
    scrollRef?.current?.scrollTo({ y: (scrollYRef?.current ?? 0) + height - lastHeight.current });
    lastHeight.current = height;
  };
  return {
    onFocus: () => {
      focused.current = true;
    },
    onBlur: () => {
      focused.current = false;
    },
    /** Stores the height to compare the next layout with. Call this after the layout handler, even without focus. */
    setInputHeight: (height: number) => {
      lastHeight.current = height;
    },
    /** Returns the layout handler of an input. */
    inputOnLayoutView: (isMultiline = false) => (isMultiline ? scrollByGrowth : ignoreLayout),
  };
}
