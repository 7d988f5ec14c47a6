import { navigationRef } from '@/services/navigation';
import type { browserHistory as Phone } from './browserHistory';

/**
 * The browser's own back button leads back through the screens, as Android's does. The address stays as it is: links
 * take the road that they take on phones.
 */
export const browserHistory: typeof Phone = {
  prefixes: [],
  getPathFromState: () => location.pathname + location.search,
  // Asked at the start, which is the splash, and for a page from before a reload.
  getStateFromPath: () => (navigationRef.current?.isReady() ? { routes: [{ name: 'Home' }] } : undefined),
};
