import buildBundle from '../../phone/bundle';
import { Phone } from '../../phone/phone';
import { Services } from '../../phone/services';
import { makeBackend } from '../backend/backend';

/** Counts the work for starting the app and opening an ad. Unlike times, these counts don't depend on the machine. */
export async function countStartupWork() {
  buildBundle();
  const localBackend = makeBackend();
  const { items } = await (await localBackend.request('/shared/featured-ads')).json();
  const { title } = items.featured[0];
  let requests = 0;
  const fetch = (request: Request) => {
    requests += 1;
    return localBackend.fetch(request);
  };
  // `startPhone` can only be called in a test, because it checks the app's errors when the test ends.
  const phone = new Phone({ backend: { fetch }, services: new Services() });
  /** Grows by one entry with each render: the number of views that it has created. */
  const viewsPerRender = phone.work.drawings;
  await phone.sees(title);
  const startWork = { modules: phone.work.modules, requests, homeViews: Math.max(...viewsPerRender) };
  // Let the home screen finish its renders, so that the ad's page is counted alone.
  await phone.advance(5000);
  const previousRenders = viewsPerRender.length;
  await phone.press(title);
  return { ...startWork, adViews: Math.max(...viewsPerRender.slice(previousRenders)) };
}
