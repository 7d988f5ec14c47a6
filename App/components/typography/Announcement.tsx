import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { runAfterInteractions } from '@/platform/interactions';

export type AnnouncementProps = {
  text: unknown;
  /** Set for errors. On an iPhone, the text then isn't cut off if the screen reader moves to another element. */
  urgent?: boolean;
  /** Set for the error of a form field. If many appear at once, only the first two are said. */
  isFieldError?: boolean;
  /** Repeats the text when this value changes. */
  trigger?: unknown;
};

/** Texts of the last second. Many errors appear in a message and on the page, but should be said only once. */
const recentTexts = new Set<string>();

/** An empty form can have many errors at once. Saying all of them would take too long. */
const MAX_FIELD_ERRORS = 2;
let recentFieldErrorCount = 0;

function announce(text: string, { urgent, isFieldError }: Pick<AnnouncementProps, 'urgent' | 'isFieldError'>) {
  if (recentTexts.has(text) || (isFieldError && recentFieldErrorCount === MAX_FIELD_ERRORS)) return;
  recentTexts.add(text);
  if (isFieldError) recentFieldErrorCount += 1;
  setTimeout(() => {
    recentTexts.delete(text);
    if (isFieldError) recentFieldErrorCount -= 1;
  }, 1000);
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true, priority: urgent ? 'high' : 'default' });
}

/**
 * Lets the phone's screen reader say a text that has appeared or changed, unless its screen is in the background. The
 * prop `aria-live` does this only in browsers: phones ignore it on texts.
 */
export function Announcement({ text, urgent = false, isFieldError = false, trigger }: AnnouncementProps) {
  const navigation = useContext(NavigationContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `trigger` repeats the text.
  useEffect(() => {
    if (!text || typeof text !== 'string' || navigation?.isFocused() === false) return;
    // During a transition, the text would be cut off when the focus moves to the new screen.
    return runAfterInteractions(() => announce(text, { urgent, isFieldError }));
  }, [text, urgent, isFieldError, trigger, navigation]);
  return null;
}
