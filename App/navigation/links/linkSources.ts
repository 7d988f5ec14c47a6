import { isWebAddress } from '@/components/webPage/pageRules';
import { isOwnPage } from '@/config/WebLinks';
import { afterInteractions } from '@/platform/interactions';
import { links } from '@/platform/links';
import { localNotifications } from '@/platform/localNotifications';
import type { NotificationData } from '@/platform/notificationTypes';
import { pushMessages } from '@/platform/pushMessages';
import { wasRestarted } from '@/platform/restart';
import { generateNavigationRoute } from './notificationLinks';
import { readLink } from './readLink';

type OnLink = (link: string) => void;

/** Every way on which a link reaches the app: `NAVIGATION_LINKING.subscribe(followLink)`, once the navigator is ready. */
export const NAVIGATION_LINKING = {
  subscribe(listener: OnLink): () => void {
    void followLaunch(listener);
    const follow = (data?: NotificationData) => data && listener(generateNavigationRoute(data));
    const stops = [
      links.listen((link) => followFromOutside(link, listener)),
      localNotifications.onPress(follow),
      pushMessages.onOpened(({ data }) => follow(data)),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  },
};

async function followLaunch(listener: OnLink) {
  try {
    if (await wasRestarted()) return;
    const link = await links.launchLink();
    if (link) return void afterInteractions(() => followFromOutside(link, listener));
    const message = await launchNotification();
    if (message) afterInteractions(() => listener(message));
  } catch (error) {
    console.warn('What started the app is unknown', error);
  }
}

/** Links come from outside. Our own web sites open inside the app, all other pages in the browser. */
function followFromOutside(link: string, listener: OnLink) {
  const target = readLink(link);
  const page = target?.name === 'WebScreen' ? (target.params?.externalUrl ?? '') : '';
  if (!isWebAddress(page) || isOwnPage(page)) return listener(link);
  links.open(page).catch((error) => console.warn('A page did not open', error));
}

/** A notification that the system showed decides over one of the app's own. */
async function launchNotification() {
  const message = await pushMessages.launchMessage();
  const data = message ? message.data : await localNotifications.launchData();
  return data && generateNavigationRoute(data);
}
