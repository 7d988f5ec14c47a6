import { CommonActions, StackActions } from '@react-navigation/native';
import { devLogHook } from '@/config/DebugFlags';
import { afterSplash, RootNavigation } from '@/services/navigation';
import { isEqual } from '@/store/selectors/isEqual';
import { type LinkTarget, readLink } from './readLink';

/** Opens what a link points to, on top of the home; one that comes while the app still starts waits for the home. */
export function followLink(link: string) {
  const target = readLink(link);
  if (target) afterSplash(() => open(target));
  else devLogHook.warn?.('No screen for this link:', link);
}

/** Goes back to the home if that is what a link opens; every other screen is opened on top. */
function open({ name, params }: LinkTarget) {
  if (name === 'Home') return RootNavigation.dispatch(CommonActions.navigate(name, params, { pop: true }));
  const shown = RootNavigation.getCurrentRoute();
  const isShown = shown?.name === name && isEqual(shown.params, params);
  if (!isShown) RootNavigation.dispatch(StackActions.push(name, params));
}
