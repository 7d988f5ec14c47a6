import type { SystemBarsControl } from './systemBars';

/** Browsers have no system bars. `requestedStyles` records the requested styles for tests, the current one last. */
export const systemBars: SystemBarsControl & { requestedStyles: { style: 'light' | 'dark' }[] } = {
  requestedStyles: [],
  setStyle(style) {
    const request = { style };
    systemBars.requestedStyles.push(request);
    return () => systemBars.requestedStyles.splice(systemBars.requestedStyles.indexOf(request), 1);
  },
};
