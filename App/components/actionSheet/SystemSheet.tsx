import { useEffect, useRef } from 'react';
import { ActionSheetIOS } from 'react-native';
import { type ActionSheetProps, useSheet } from './sheetEntries';

/** The iPhone's own sheet; nothing is drawn here. */
export function SystemSheet(props: ActionSheetProps) {
  const { visible, close, title, entries } = useSheet(props);
  const newest = useRef(entries);
  useEffect(() => {
    newest.current = entries;
  });
  // The entries are new objects at every render, so their titles are compared.
  const titles = JSON.stringify(entries.map((entry) => entry.title));
  useEffect(() => {
    if (!visible) return;
    const options: string[] = JSON.parse(titles);
    let answered = false;
    ActionSheetIOS.showActionSheetWithOptions({ title, options, cancelButtonIndex: options.length - 1 }, (index) => {
      answered = true;
      newest.current[index]?.action();
      close();
    });
    return () => {
      if (!answered) ActionSheetIOS.dismissActionSheet();
    };
  }, [visible, title, titles, close]);
  return null;
}
