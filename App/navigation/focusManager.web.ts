import { runAfterInteractions } from '@/platform/interactions';

/** How often to look for the title of a new screen, at intervals of 100 ms. */
const MAX_ATTEMPTS = 15;

/**
 * The last focused element of each screen. Text fields are left out, because focusing one opens the keyboard or
 * suggestions.
 */
const lastFocusedElements = new Map<string | undefined, HTMLElement>();
let currentScreen: string | undefined;
/** The text field that had the focus last on the current screen. */
let editedField: HTMLElement | undefined;

if (typeof document !== 'undefined') {
  document.addEventListener('focusin', ({ target: element }) => {
    if (!(element instanceof HTMLElement)) return;
    if (element.matches(':read-write')) editedField = element;
    else lastFocusedElements.set(currentScreen, element);
  });
}

const isReachable = (element: Element) => element.checkVisibility() && !element.closest('[inert]');

function focusScreen(screen: string | undefined, attemptsLeft: number) {
  const { activeElement } = document;
  // Don't move the focus away from a field with autofocus, or from a tab that was just pressed.
  const hasFocus = activeElement && activeElement !== document.body && isReachable(activeElement);
  if (screen !== currentScreen || hasFocus) return;
  const isSubmitting =
    editedField && isReachable(editedField) && [...document.querySelectorAll('[aria-busy="true"]')].some(isReachable);
  if (isSubmitting) {
    // The form gets its focus back when its loading indicator disappears, so check again later.
    setTimeout(focusScreen, 100, screen, attemptsLeft);
    return;
  }
  const findFirst = (role: string) => [...document.querySelectorAll<HTMLElement>(`[role="${role}"]`)].find(isReachable);
  const title = findFirst('heading');
  const lastElement = lastFocusedElements.get(screen);
  const previousElement = lastElement?.isConnected ? lastElement : undefined;
  const button = findFirst('button');
  // Some screens have no title. After the last attempt, the first button gets the focus instead.
  const target = previousElement ?? title ?? (attemptsLeft === 0 ? button : undefined);
  if (!target) {
    // While there is no button either, the code of the screen is still loading, so this doesn't count as an attempt.
    setTimeout(focusScreen, 100, screen, button ? attemptsLeft - 1 : attemptsLeft);
    return;
  }
  if (target === title) title.tabIndex = -1;
  if (!previousElement) {
    // Hide the focus outline, because the user didn't move the focus.
    target.style.outline = 'none';
    target.addEventListener('blur', () => target.style.removeProperty('outline'), { once: true });
  }
  target.focus({ preventScroll: true });
  keepFocus(screen, target);
}

/**
 * Checks regularly whether the focused element still exists. A screen may replace its title while loading: the new
 * title then gets the focus.
 */
function keepFocus(screen: string | undefined, target: HTMLElement) {
  if (screen !== currentScreen) return;
  if (target.isConnected) setTimeout(keepFocus, 100, screen, target);
  else focusScreen(screen, MAX_ATTEMPTS);
}

/**
 * Sets the keyboard focus when the screen changes: on the title of a new screen, or on the last focused element of a
 * previous one.
 */
export const focusManager = {
  handleScreenChange(screen?: string) {
    if (screen === currentScreen) return;
    currentScreen = screen;
    editedField = undefined;
    for (const [screenKey, element] of lastFocusedElements)
      if (!element.isConnected) lastFocusedElements.delete(screenKey);
    runAfterInteractions(() => focusScreen(screen, MAX_ATTEMPTS));
  },
};
