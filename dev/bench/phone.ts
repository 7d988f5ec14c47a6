import buildBundle from '../../phone/bundle';
import { startPhone } from '../../phone/phone';
import { makeBackend } from '../backend/backend';

/** What the first minute on a phone takes: exact counts, whatever else the machine does. */
export async function countOnPhone() {
  buildBundle();
  const market = makeBackend();
  const { items } = await (await market.request('/shared/featured-ads')).json();
  const { title } = items.featured[0];
  let requests = 0;
  const fetch = (request: Request) => {
    requests += 1;
    return market.fetch(request);
  };
  const phone = await startPhone({ backend: { fetch } });
  const { work } = phone;
  await phone.sees(title);
  const start = { modules: work.modules, requests, homeViews: Math.max(...work.drawings) };
  await phone.advance(5000);
  const before = work.drawings.length;
  await phone.press(title);
  return { ...start, adViews: Math.max(...work.drawings.slice(before)) };
}
