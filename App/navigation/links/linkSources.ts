import { isHttpUrl } from '@/components/webPage/webNavigation';
import { isZelloraUrl } from '@/config/WebLinks';
import { runAfterInteractions } from '@/platform/interactions';
import { links } from '@/platform/links';
import { localNotifications } from '@/platform/localNotifications';
import { pushMessages } from '@/platform/pushMessages';
import { wasRestarted } from '@/platform/restartApp';
import { generateNavigationRoute } from './notificationLinks';
import { parseDeepLink } from './parseDeepLink';

type OnLink = (link: string) => void;

/**
 * Listens for links from the system and from notifications, including the one that started the app:
 * `NAVIGATION_LINKING.subscribe(openDeepLink)`. Call it when the navigator is ready.
 */
export const NAVIGATION_LINKING = {
  subscribe(listener: OnLink): () => void {
    void openLaunchLink(listener);
    const unsubscribers = [
      links.listen((link) => openExternalLink(link, listener)),
      // On Android, any app can imitate a press on a notification that this app has shown itself.
      localNotifications.onPress((data) => openExternalLink(generateNavigationRoute(data), listener)),
      pushMessages.onOpened(({ data }) => {
        if (data) listener(generateNavigationRoute(data));
      }),
    ];
    return () => {
      for (const unsubscribe of unsubscribers) unsubscribe();
    };
  },
};

async function openLaunchLink(listener: OnLink) {
  try {
    // After the app has restarted itself, the system reports the same link again.
    if (await wasRestarted()) return;
    const link = await links.launchLink();
    if (link) {
      runAfterInteractions(() => openExternalLink(link, listener));
      return;
    }
    const message = await pushMessages.launchMessage();
    const data = message ? message.data : await localNotifications.launchData();
    if (!data) return;
    const notificationLink = generateNavigationRoute(data);
    // Push messages come from our own servers, so they may open any page in the app.
    runAfterInteractions(() => (message ? listener(notificationLink) : openExternalLink(notificationLink, listener)));
  } catch (error) {
    console.warn('What started the app is unknown', error);
  }
}

/**
 * Handles a deep link from outside the app. If it points to a web page, only pages of our own sites open inside the
 * app, and all others in the browser.
 */
function openExternalLink(link: string, listener: OnLink) {
  const target = parseDeepLink(link);
  const pageUrl = target?.name === 'WebScreen' ? (target.params?.externalUrl ?? '') : '';
  const isForeignPage = isHttpUrl(pageUrl) && !isZelloraUrl(pageUrl);
  if (isForeignPage) links.open(pageUrl).catch((error) => console.warn('A page did not open', error));
  else listener(link);
}
