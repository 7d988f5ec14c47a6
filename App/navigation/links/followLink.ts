import { CommonActions, StackActions } from '@react-navigation/native';
import { afterSplash, RootNavigation } from '@/services/navigation';
import { type LinkTarget, readLink } from './readLink';

/** Opens what a link points to, on top of the home; one that comes while the app still starts waits for the home. */
export function followLink(link: string) {
  const target = readLink(link);
  if (target) afterSplash(() => open(target));
}

/** A screen over the tabs never takes the place of one that is open; the home is moved back to, not stacked. */
function open({ name, params }: LinkTarget) {
  RootNavigation.dispatch(
    name === 'Home' ? CommonActions.navigate(name, params, { pop: true }) : StackActions.push(name, params),
  );
}
