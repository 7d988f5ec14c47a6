import { runAfterInteractions } from '@/platform/interactions';

/**
 * Number of checks for the title of a rendered screen, one every 100 ms. Then the first button gets the focus instead.
 */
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
  // Keep the focus of a field with autofocus, or of a tab that was just pressed.
  const hasFocus = activeElement && activeElement !== document.body && isReachable(activeElement);
  if (screen !== currentScreen || hasFocus) return;
  const isSubmitting =
    editedField && isReachable(editedField) && [...document.querySelectorAll('[aria-busy="true"]')].some(isReachable);
  if (isSubmitting) {
    // The form gets its focus back after it was submitted, so check again later.
    setTimeout(focusScreen, 100, screen, attemptsLeft);
    return;
  }
  const findFirst = (role: string) => [...document.querySelectorAll<HTMLElement>(`[role="${role}"]`)].find(isReachable);
  const title = findFirst('heading');
  const lastElement = lastFocusedElements.get(screen);
  const previousElement = lastElement?.isConnected ? lastElement : undefined;
  const button = findFirst('button');
  const target = previousElement ?? title ?? (attemptsLeft ? undefined : button);
  if (!target) {
    // Without a button, the screen's code is still loading, which may take any time.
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

/** If a screen replaces its title while loading, the focus is lost, and the new title gets it. */
function keepFocus(screen: string | undefined, target: HTMLElement) {
  if (screen !== currentScreen) return;
  if (target.isConnected) setTimeout(keepFocus, 100, screen, target);
  else focusScreen(screen, MAX_ATTEMPTS);
}

/**
 * Sets the keyboard focus when the screen changes: on the title of a new screen, or on the last focused element of a
 * previous one.
 */
export const screenFocus = {
  follow(screen?: string) {
    if (screen === currentScreen) return;
    currentScreen = screen;
    editedField = undefined;
    for (const [screenKey, element] of lastFocusedElements)
      if (!element.isConnected) lastFocusedElements.delete(screenKey);
    runAfterInteractions(() => focusScreen(screen, MAX_ATTEMPTS));
  },
};
