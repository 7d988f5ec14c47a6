import { type ComponentRef, type RefObject, useEffect } from 'react';
import { AccessibilityInfo, type Text } from 'react-native';
import { runAfterInteractions } from '@/platform/interactions';

/**
 * Moves the screen reader's focus to the title of a newly opened screen. Otherwise, the focus would stay at the
 * position of the last tap.
 */
export function useScreenReaderFocus(title: RefObject<ComponentRef<typeof Text> | null>) {
  useEffect(
    () =>
      runAfterInteractions(async () => {
        const isOn = await AccessibilityInfo.isScreenReaderEnabled();
        if (isOn && title.current) AccessibilityInfo.sendAccessibilityEvent(title.current, 'focus');
      }),
    [title],
  );
}
