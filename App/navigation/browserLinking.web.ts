import { navigationRef } from '@/services/navigation';
import type { browserLinking as Phone } from './browserLinking';

/**
 * Makes the browser's back button go back through the screens, like on Android. The URL never changes, because links
 * are opened by the same code as on phones.
 */
export const browserLinking: typeof Phone = {
  prefixes: [],
  getPathFromState: () => location.pathname + location.search,
  // Also called on start, while the splash screen is open, and for history entries from before a reload.
  getStateFromPath: () => (navigationRef.current?.isReady() ? { routes: [{ name: 'Home' }] } : undefined),
};
