import { CommonActions, StackActions } from '@react-navigation/native';
import { afterInteractions } from '@/platform/interactions';
import { links } from '@/platform/links';
import { localNotifications } from '@/platform/localNotifications';
import { pushMessages } from '@/platform/pushMessages';
import { afterSplash, RootNavigation } from '@/services/navigation';
import { generateNavigationRoute } from './notificationLinks';
import { type LinkTarget, readLink } from './readLink';

type OnLink = (link: string) => void;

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

/** Every way on which a link reaches the app: `NAVIGATION_LINKING.subscribe(followLink)`, once the navigator is ready. */
export const NAVIGATION_LINKING = {
  subscribe(listener: OnLink): () => void {
    const stopLinks = links.listen(listener);
    void BackgroundNotificationListener(listener);
    const stopTaps = onNotificationOpened(listener);
    return () => {
      stopLinks();
      stopTaps();
    };
  },
};

/** The notification that started the app: one that the system showed comes before one of the app's own. */
async function BackgroundNotificationListener(listener: OnLink) {
  try {
    const own = await localNotifications.launchData();
    const message = await pushMessages.launchMessage();
    const data = message ? message.data : own;
    if (data) afterInteractions(() => listener(generateNavigationRoute(data)));
  } catch (error) {
    console.warn('The notification that started the app is unknown', error);
  }
}

function onNotificationOpened(listener: OnLink) {
  const stopOwn = localNotifications.onPress((data) => listener(generateNavigationRoute(data)));
  const stopPushed = pushMessages.onOpened(({ data }) => data && listener(generateNavigationRoute(data)));
  return () => {
    stopOwn();
    stopPushed();
  };
}
