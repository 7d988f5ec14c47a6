import { navigationRef } from '@/services/navigation';
import type { browserLinking as Phone } from './browserLinking';

/**
 * Makes the browser's back button go back through the screens, like on Android. The URL never changes, because links
 * are opened by the same code as on phones.
 */
export const browserLinking: typeof Phone = {
  prefixes: [],
  getPathFromState: () => location.pathname + location.search,
  // When the app starts, `undefined` keeps the splash screen. Later, this function is only called for history entries
  // from before a reload, which open the home screen.
  getStateFromPath: () => (navigationRef.current?.isReady() ? { routes: [{ name: 'Home' }] } : undefined),
};
