import { type ComponentRef, type RefObject, useEffect } from 'react';
import { AccessibilityInfo, type Text } from 'react-native';
import { afterInteractions } from '@/platform/interactions';

/** A screen reader goes on with the title of the page that opens; left alone it stays where the last page was touched. */
export function useReadFirst(title: RefObject<ComponentRef<typeof Text> | null>) {
  useEffect(
    () =>
      afterInteractions(async () => {
        const isOn = await AccessibilityInfo.isScreenReaderEnabled();
        if (isOn && title.current) AccessibilityInfo.sendAccessibilityEvent(title.current, 'focus');
      }),
    [title],
  );
}
