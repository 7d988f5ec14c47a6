export { followLink } from './followLink';
export { NAVIGATION_LINKING } from './linkSources';
