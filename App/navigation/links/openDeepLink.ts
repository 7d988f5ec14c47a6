import { CommonActions, StackActions } from '@react-navigation/native';
import { devLogHook } from '@/config/DebugFlags';
import { RootNavigation, runAfterSplash } from '@/services/navigation';
import { isDeepEqual } from '@/store/selectors/isDeepEqual';
import { type DeepLinkTarget, parseDeepLink } from './parseDeepLink';

/** Opens the screen of a deep link. If the app is still starting, it waits for the home screen. */
export function openDeepLink(link: string) {
  const target = parseDeepLink(link);
  if (target) runAfterSplash(() => openTarget(target));
  else devLogHook.warn?.('No screen for this link:', link);
}

/** Opens a tab of the home screen by going back to it, and any other screen on top of the current one. */
function openTarget({ name, params }: DeepLinkTarget) {
  if (name === 'Home') return RootNavigation.dispatch(CommonActions.navigate(name, params, { pop: true }));
  const currentRoute = RootNavigation.getCurrentRoute();
  const isOpen = currentRoute?.name === name && isDeepEqual(currentRoute.params, params);
  if (!isOpen) RootNavigation.dispatch(StackActions.push(name, params));
}
