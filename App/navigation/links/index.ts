export { NAVIGATION_LINKING } from './linkSources';
export { openDeepLink } from './openDeepLink';
