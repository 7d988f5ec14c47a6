import type { SystemBarsControl } from './systemBars';

/** Browsers have no system bars. `wishes` records the requested styles for tests, the current one last. */
export const systemBars: SystemBarsControl & { wishes: { signs: 'light' | 'dark' }[] } = {
  wishes: [],
  draw(style) {
    const request = { signs: style };
    systemBars.wishes.push(request);
    return () => systemBars.wishes.splice(systemBars.wishes.indexOf(request), 1);
  },
};
