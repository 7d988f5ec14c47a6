import { AccessibilityInfo, type GestureResponderEvent, type HostInstance, Platform } from 'react-native';

/** Props that hide a view and its content from the screen reader of a phone. Browsers ignore them. */
export const hideOnPhones = (isHidden = false) =>
  ({
    accessibilityElementsHidden: isHidden,
    importantForAccessibility: isHidden ? 'no-hide-descendants' : 'auto',
  }) as const;

/**
 * Props that name a text field. On Android, TalkBack only reads the label of a field that shows no text and no
 * placeholder, so the hint repeats it. The full stop is needed: TalkBack skips a hint that equals the label. Browsers
 * ignore the hint.
 */
export function nameField(label: string | undefined, shownText: string | undefined, note?: string) {
  const repeatedLabel = Platform.OS === 'android' && shownText && label && `${label}.`;
  return { 'aria-label': label, accessibilityHint: [repeatedLabel, note].filter(Boolean).join(' ') || undefined };
}

/** The button that was pressed last on the current screen, if its `onPress` uses `rememberPressed`. */
export const lastPressed: { current?: HostInstance } = {};

/** Lets the screen reader return to a button when the screen, menu or loading overlay that it opened closes. */
export const rememberPressed = (onPress?: ((event: GestureResponderEvent) => void) | null) =>
  onPress
    ? (event: GestureResponderEvent) => {
        // In component tests, there may be no event.
        if (typeof event?.currentTarget === 'object') lastPressed.current = event.currentTarget;
        onPress(event);
      }
    : undefined;

/** Moves the focus of the phone's screen reader, if it is on. */
export async function moveScreenReader(target: { current?: HostInstance | null }) {
  const isOn = await AccessibilityInfo.isScreenReaderEnabled();
  if (isOn && target.current) AccessibilityInfo.sendAccessibilityEvent(target.current, 'focus');
}
