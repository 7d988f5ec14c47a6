import { AccessibilityInfo, type HostInstance, Platform } from 'react-native';

/** Props that hide a view and its content from the screen reader of a phone. Browsers ignore them. */
export function hideFromScreenReader(isHidden = false) {
  return isHidden && ({ accessibilityElementsHidden: true, importantForAccessibility: 'no-hide-descendants' } as const);
}

/**
 * Props that name a text field for screen readers. `shownText` is the text or the placeholder that the field shows, and
 * `note` is read after the name.
 */
export function getFieldNameProps(label: string | undefined, shownText: string | undefined, note?: string) {
  // Android's screen reader doesn't read the label of a field that shows a text, so the hint repeats it. Without the
  // full stop, the hint would be skipped, because it would equal the label.
  const repeatedLabel = Platform.OS === 'android' && shownText && label && `${label}.`;
  return { 'aria-label': label, accessibilityHint: [repeatedLabel, note].filter(Boolean).join(' ') || undefined };
}

export type PressedButton = { current?: HostInstance };

/**
 * The button that was pressed last on the current screen. When a screen, dialog, menu or loading overlay closes, the
 * screen reader returns to the button that opened it.
 */
export const lastPressedButton: PressedButton = {};

/** Moves the focus of the phone's screen reader, if it is on. */
export async function moveScreenReaderFocus(target: { current?: HostInstance | null }) {
  const isOn = await AccessibilityInfo.isScreenReaderEnabled();
  if (isOn && target.current) AccessibilityInfo.sendAccessibilityEvent(target.current, 'focus');
}
