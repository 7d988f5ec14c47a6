import type { Bars } from './systemBars';

/** The wishes that stand, the one that counts last; a browser's own bars follow the page. */
export const systemBars: Bars & { wishes: { signs: 'light' | 'dark' }[] } = {
  wishes: [],
  draw(signs) {
    const wish = { signs };
    systemBars.wishes.push(wish);
    return () => systemBars.wishes.splice(systemBars.wishes.indexOf(wish), 1);
  },
};
