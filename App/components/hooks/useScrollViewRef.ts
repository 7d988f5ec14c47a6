import { type ComponentRef, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/** A form page's scroll view and how far it is scrolled, for the inputs that keep themselves above the soft keyboard. */
export function useScrollViewRef() {
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null);
  const scrollYRef = useRef(0);
  const [onScroll] = useState(() => ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    scrollYRef.current = nativeEvent.contentOffset.y;
  });
  return { scrollRef, scrollYRef, onScroll };
}
