import buildBundle from '../../phone/bundle';
import { startPhone } from '../../phone/phone';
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
  const phone = await startPhone({ backend: { fetch } });
  const { work } = phone;
  await phone.sees(title);
  const startWork = { modules: work.modules, requests, homeViews: Math.max(...work.drawings) };
  await phone.advance(5000);
  const renderCount = work.drawings.length;
  await phone.press(title);
  return { ...startWork, adViews: Math.max(...work.drawings.slice(renderCount)) };
}
