/** Exports for the app's root component. All other code imports `services/navigation` instead. */
export { getActiveRouteName, navigationRef, RootNavigation } from '@/services/navigation';
export { RootNavigator } from './RootNavigator';
