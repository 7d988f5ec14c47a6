import { afterInteractions } from '@/platform/interactions';

/** How often a page that is there is asked for its title, every 100 ms, before its first button does. */
const PATIENCE = 15;

/** What had the focus last in each page. Text fields do not count: they would open their keyboard, or suggestions. */
const places = new Map<string | undefined, HTMLElement>();
let shown: string | undefined;
/** Where the user has begun to write since the page came. */
let field: HTMLElement | undefined;

if (typeof document !== 'undefined') {
  document.addEventListener('focusin', ({ target }) => {
    if (!(target instanceof HTMLElement)) return;
    if (target.matches(':read-write')) field = target;
    else places.set(shown, target);
  });
}

const isInReach = (element: Element) => element.checkVisibility() && !element.closest('[inert]');

function enter(page: string | undefined, patience: number) {
  const { activeElement } = document;
  // A field may take the focus by itself, and a tab that was pressed keeps it.
  const isTaken = activeElement && activeElement !== document.body && isInReach(activeElement);
  if (page !== shown || isTaken) return;
  const isSending = field && isInReach(field) && [...document.querySelectorAll('[aria-busy="true"]')].some(isInReach);
  if (isSending) {
    // What is busy gives the focus back.
    setTimeout(enter, 100, page, patience);
    return;
  }
  const first = (role: string) => [...document.querySelectorAll<HTMLElement>(`[role="${role}"]`)].find(isInReach);
  const title = first('heading');
  const held = places.get(page);
  const place = held?.isConnected ? held : undefined;
  const button = first('button');
  const start = place ?? title ?? (patience ? undefined : button);
  if (!start) {
    // Nothing is there before the page's code has come, however long that takes.
    setTimeout(enter, 100, page, button ? patience - 1 : patience);
    return;
  }
  if (start === title) title.tabIndex = -1;
  if (!place) {
    // The app has moved the focus, not the user, so its outline shows only after a key press.
    start.style.outline = 'none';
    start.addEventListener('blur', () => start.style.removeProperty('outline'), { once: true });
  }
  start.focus({ preventScroll: true });
  stay(page, start);
}

/** A page may draw itself anew as more of it arrives: the focus that goes with its old title comes to the new one. */
function stay(page: string | undefined, start: HTMLElement) {
  if (page !== shown) return;
  if (start.isConnected) setTimeout(stay, 100, page, start);
  else enter(page, PATIENCE);
}

/** A page that opens takes the focus on its title; one that comes back has it where it was. */
export const pageFocus = {
  follow(page?: string) {
    if (page === shown) return;
    shown = page;
    field = undefined;
    for (const [key, element] of places) if (!element.isConnected) places.delete(key);
    afterInteractions(() => enter(page, PATIENCE));
  },
};
