import { CommonActions, StackActions } from '@react-navigation/native';
import { devLogHook } from '@/config/DebugFlags';
import { RootNavigation, runAfterSplash } from '@/services/navigation';
import { isDeepEqual } from '@/store/selectors/isDeepEqual';
import { type DeepLinkTarget, parseDeepLink } from './parseDeepLink';

/**
 * Opens the screen of a deep link. If the app is still starting, the screen opens as soon as the splash screen is gone.
 */
export function openDeepLink(link: string) {
  const target = parseDeepLink(link);
  if (target) runAfterSplash(() => openTarget(target));
  else devLogHook.warn?.('No screen for this link:', link);
}

/**
 * Opens the target of a deep link. If it is a tab, the app goes back to the home screen and selects the tab. Any other
 * screen opens on top of the current one.
 */
function openTarget({ name, params }: DeepLinkTarget) {
  if (name === 'Home') return RootNavigation.dispatch(CommonActions.navigate(name, params, { pop: true }));
  const currentRoute = RootNavigation.getCurrentRoute();
  const isOpen = currentRoute?.name === name && isDeepEqual(currentRoute.params, params);
  if (!isOpen) RootNavigation.dispatch(StackActions.push(name, params));
}
