import type { Bars } from './systemBars';

/** The colours asked for, the one in force last. A browser has no such bars; tests read this list. */
export const systemBars: Bars & { wishes: { signs: 'light' | 'dark' }[] } = {
  wishes: [],
  draw(signs) {
    const wish = { signs };
    systemBars.wishes.push(wish);
    return () => systemBars.wishes.splice(systemBars.wishes.indexOf(wish), 1);
  },
};
