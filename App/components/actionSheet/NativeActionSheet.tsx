import { useEffect, useRef } from 'react';
import { ActionSheetIOS } from 'react-native';
import { type ActionSheetProps, useActionSheetState } from './useActionSheetState';

/** Opens the native iOS action sheet as soon as `visible` is true. The component itself renders nothing. */
export function NativeActionSheet(props: ActionSheetProps) {
  const { visible, close, title, entries } = useActionSheetState(props);
  const latestEntries = useRef(entries);
  useEffect(() => {
    latestEntries.current = entries;
  });
  // `entries` is a new array on every render, so the effect below depends on the titles instead.
  const titles = JSON.stringify(entries.map((entry) => entry.title));
  useEffect(() => {
    if (!visible) return;
    const options: string[] = JSON.parse(titles);
    let hasSelected = false;
    ActionSheetIOS.showActionSheetWithOptions({ title, options, cancelButtonIndex: options.length - 1 }, (index) => {
      hasSelected = true;
      latestEntries.current[index]?.action();
      close();
    });
    return () => {
      if (!hasSelected) ActionSheetIOS.dismissActionSheet();
    };
  }, [visible, title, titles, close]);
  return null;
}
