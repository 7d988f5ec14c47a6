/** What the app's shell needs of the navigator; code below the screens takes the handle from `services/navigation`. */
export { getActiveRouteName, navigationRef, RootNavigation } from '@/services/navigation';
export { RootNavigator } from './RootNavigator';
