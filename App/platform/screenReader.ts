import { AccessibilityInfo, type HostInstance, Platform } from 'react-native';

/** Props that hide a view and its content from the screen reader of a phone. Browsers ignore them. */
export function hideFromScreenReader(isHidden = false) {
  return isHidden && ({ accessibilityElementsHidden: true, importantForAccessibility: 'no-hide-descendants' } as const);
}

/**
 * Props that name a text field. On Android, TalkBack only reads the label of a field that shows no text and no
 * placeholder, so the hint repeats it. The full stop is needed: TalkBack skips a hint that equals the label. Browsers
 * ignore the hint.
 */
export function getFieldNameProps(label: string | undefined, shownText: string | undefined, note?: string) {
  const repeatedLabel = Platform.OS === 'android' && shownText && label && `${label}.`;
  return { 'aria-label': label, accessibilityHint: [repeatedLabel, note].filter(Boolean).join(' ') || undefined };
}

/**
 * The button that was pressed last on the current screen. When a screen, menu or loading overlay closes, the screen reader
 * returns to the button that opened it.
 */
export const lastPressed: { current?: HostInstance } = {};

/** Moves the focus of the phone's screen reader, if it is on. */
export async function moveScreenReaderFocus(target: { current?: HostInstance | null }) {
  const isOn = await AccessibilityInfo.isScreenReaderEnabled();
  if (isOn && target.current) AccessibilityInfo.sendAccessibilityEvent(target.current, 'focus');
}
