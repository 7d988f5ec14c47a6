import { navigationRef } from '@/services/navigation';
import type { browserHistory as Phone } from './browserHistory';

/**
 * The browser's own back button leads back through the screens, as Android's does. The address stays as it is: links
 * are opened by the same code as on phones.
 */
export const browserHistory: typeof Phone = {
  prefixes: [],
  getPathFromState: () => location.pathname + location.search,
  // Also called at the start, on the splash, and for a history entry from before a reload.
  getStateFromPath: () => (navigationRef.current?.isReady() ? { routes: [{ name: 'Home' }] } : undefined),
};
