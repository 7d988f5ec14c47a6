import { afterInteractions } from '@/platform/interactions';

/** A page that is still being fetched is waited for this often, 100 ms each. */
const PATIENCE = 30;

/** What had the focus last in each page. */
const places = new Map<string | undefined, HTMLElement>();
let shown: string | undefined;

if (typeof document !== 'undefined') {
  document.addEventListener('focusin', ({ target }) => {
    if (target instanceof HTMLElement) places.set(shown, target);
  });
}

const isInReach = (element: Element) => element.checkVisibility() && !element.closest('[inert]');

function enter(page: string | undefined, patience: number) {
  const { activeElement } = document;
  // A field may take the focus by itself, and a tab that was pressed keeps it.
  const isTaken = activeElement && activeElement !== document.body && isInReach(activeElement);
  if (page !== shown || isTaken) return;
  const title = [...document.querySelectorAll<HTMLElement>('[role="heading"]')].find(isInReach);
  const place = places.get(page) ?? title;
  if (!place) {
    if (patience) setTimeout(enter, 100, page, patience - 1);
    return;
  }
  if (place === title) {
    title.tabIndex = -1;
    title.style.outline = 'none';
  }
  place.focus({ preventScroll: true });
}

/** A page that opens takes the focus on its title; one that comes back has it where it was. */
export const pageFocus = {
  follow(page?: string) {
    if (page === shown) return;
    shown = page;
    for (const [key, element] of places) if (!element.isConnected) places.delete(key);
    afterInteractions(() => enter(page, PATIENCE));
  },
};
