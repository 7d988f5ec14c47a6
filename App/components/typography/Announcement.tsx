import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { runAfterInteractions } from '@/platform/interactions';

type Props = {
  text: unknown;
  /** Set for errors. On an iPhone, the text then isn't cut off if the screen reader moves to another element. */
  urgent?: boolean;
};

/** Texts of the last second. Many errors appear in a message and on the page, but should be said only once. */
const recentTexts = new Set<string>();

function announce(text: string, priority: 'high' | 'default') {
  if (recentTexts.has(text)) return;
  recentTexts.add(text);
  setTimeout(() => recentTexts.delete(text), 1000);
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true, priority });
}

/**
 * Lets the phone's screen reader say a text that has appeared or changed, unless its screen is in the background.
 * Browsers do this for `aria-live`, which iPhones ignore, and Android as well if it belongs to a text.
 */
export function Announcement({ text, urgent = false }: Props) {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (!text || typeof text !== 'string' || navigation?.isFocused() === false) return;
    // During a transition, the text would be cut off when the focus moves to the new screen.
    return runAfterInteractions(() => announce(text, urgent ? 'high' : 'default'));
  }, [text, urgent, navigation]);
  return null;
}
