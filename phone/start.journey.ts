import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { isIPhone } from './bundle';
import { startPhone } from './phone';
import { Services } from './services';
import { startSignedIn } from './signedIn';

/**
 * Creates a back end with methods to change the demo account's session, and to list the requests rejected because of
 * it.
 */
function createBackendWithTokens() {
  const backend = makeBackend();
  return {
    backend,
    change: (tokens: { signOut?: boolean; tokenDays?: number }) =>
      backend.request('/dev/accounts/demo', { method: 'POST', body: JSON.stringify(tokens) }),
    async refused() {
      const log: { path: string; status: number }[] = await (await backend.request('/dev/log')).json();
      return log.filter(({ status }) => status === 401).map(({ path }) => path);
    },
  };
}

it('an app started offline loads its data when the network is back', async () => {
  const services = new Services();
  services.isOnline = false;
  const phone = await startSignedIn({ services });
  await phone.sees('Network Error. No internet connection.');
  await phone.advance(5000);
  await phone.sees('Try again');
  await phone.connect(true);
  await phone.sees('Vehicles');
  await phone.press('Cars');
  await phone.sees('Other Vehicles');
});

it('slow responses do not keep the splash screen open or block other data', async () => {
  const services = new Services();
  Object.assign(services.late, { 'featured-ads': 20_000, 'config/settings': 20_000 });
  const phone = await startPhone({ services });
  await phone.advance(2900);
  expect(phone.texts()).toEqual([]);
  await phone.advance(1000);
  expect(phone.texts()).toContain('Search');
  await phone.press('Cars');
  await phone.sees('Other Vehicles');
  await phone.back();
  await phone.advance(15_000);
  await phone.sees('Vehicles');
});

it.each([false, true])(
  'on a slow phone, the transition to the home screen starts after it is rendered; reduced motion: %s',
  async (isCalm) => {
    const services = Object.assign(new Services(), { isCalm, drawing: 5 });
    const phone = await startPhone({ services });
    await phone.sees('Zellora');
    // Pressing the text does nothing, but returns its view.
    const { line: viewWithAncestors } = (await phone.press('Zellora', 0)).place;
    const isRotated = () =>
      viewWithAncestors.some(({ place }) => JSON.stringify(place.set.transform)?.includes('rotateY'));
    const isFading = viewWithAncestors.some(({ place }) => (place.set.opacity ?? 1) < 1);
    expect(isFading).toBe(true);
    expect(isRotated()).toBe(!isCalm);

    services.drawing = 0;
    await phone.advance(1000);
    await phone.calm(!isCalm);
    await phone.press('Sign In', 300);
    expect(isRotated()).toBe(isCalm);
  },
);

it('a user whose token is rejected at the start is signed out', async () => {
  const { backend, change } = createBackendWithTokens();
  const { services } = await startSignedIn({ backend });
  await change({ signOut: true });
  const phone = await startPhone({ backend, services });
  await phone.sees('Your session has ended. Please sign in again.');
  await phone.sees('Vehicles');
  await phone.sees('Sign In');
  await phone.press('Cars');
  await phone.sees('Other Vehicles');
});

it('an expired token is renewed before the first request with it', async () => {
  const { backend, change, refused } = createBackendWithTokens();
  await change({ tokenDays: -1 });
  const phone = await startSignedIn({ backend });
  await change({ tokenDays: 30 });
  await phone.sees('Vehicles');
  await phone.advance(5000);
  expect(phone.texts()).not.toContain('Sign In');
  expect(await refused()).toEqual([]);
});

it('signing out is complete even if the app is closed at the same time', async () => {
  const { press, sees, services } = await startSignedIn();
  await sees('Vehicles');
  await press('More');
  await press('Logout', 110);
  const nextStart = await startPhone({ services });
  await nextStart.sees('Sign In');
});

it('a link to a web page opens in the app only if the page is on our site', async () => {
  const phone = await startPhone();
  await phone.sees('Vehicles');
  const openWebPage = (page: string) => phone.openLink(`zel://Website/${encodeURIComponent(JSON.stringify(page))}`);
  await openWebPage('https://a.example/');
  expect(phone.services.opened).toEqual(['https://a.example/']);
  expect(phone.texts()).toContain('Vehicles');
  await openWebPage('http://phone.test/web/help');
  await phone.sees('Web Screen');
  expect(phone.services.opened).toHaveLength(1);
});

it('a link that starts the app opens its screen above the home screen', async () => {
  const services = new Services();
  services.late['featured-ads'] = 2000;
  const phone = await startPhone({ services, link: 'zel://Website/%22http%3A%2F%2Fphone.test%2Fweb%2Fhelp%22' });
  await phone.advance(1500);
  expect(phone.texts()).toEqual([]);
  await phone.sees('Web Screen');
  await phone.back();
  await phone.sees('Vehicles');
});

it('the app keeps working after Android has replaced its window', async () => {
  const phone = await startPhone();
  await phone.sees('Vehicles');
  await phone.renew();
  await phone.sees('Vehicles');
  await phone.openLink('zel://AdDetail/%22901336%22/%22100566%22');
  await phone.sees('Grey corner sofa, 3 years old');
});

it('if the store has a newer version, the update dialog blocks the app', async () => {
  const storeResponse = isIPhone
    ? Response.json({ results: [{ version: '1.0.1', trackViewUrl: 'https://store.example/' }] })
    : new Response('[[["1.0.1"]]]');
  const backend = makeBackend();
  const fetch = (request: Request) =>
    /itunes|play\.google/.test(request.url) ? storeResponse.clone() : backend.fetch(request);
  const phone = await startPhone({ backend: { fetch } });
  await phone.sees('Update Available');
  await expect(phone.press('Sign In')).rejects.toThrow('on top');
  await phone.press('Update');
  expect(phone.services.opened).toEqual([expect.stringMatching(/^https:/)]);
});
