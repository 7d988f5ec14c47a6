import { type ComponentRef, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/**
 * Ref and scroll offset of a form's scroll view. Inputs need them to scroll the form when the soft keyboard would cover
 * the typed text.
 */
export function useScrollViewRef() {
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null);
  const scrollYRef = useRef(0);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    scrollYRef.current = nativeEvent.contentOffset.y;
  };
  return { scrollRef, scrollYRef, onScroll };
}
