import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { isIPhone } from './bundle';
import { control } from './control';
import { startPhone } from './phone';
import { startSignedIn } from './signedIn';

const ROWS = ['My Account', 'Rewards History', 'Favorite', 'Settings', 'Facebook', 'Account Management'];

async function open(phone: Awaited<ReturnType<typeof startPhone>>, ...rows: string[]) {
  await phone.sees('Vehicles');
  for (const row of ['More', ...rows]) await phone.press(row);
  return () => phone.texts().filter((text) => ROWS.includes(text));
}

it('More shows the pages of who is signed in, until the sign-out', async () => {
  const backend = makeBackend();
  const plan = { subscriptions: [{ subscriptionTypeId: 4 }] };
  const fault = { match: 'GET /rewards/dashboard/summary', status: 200, body: plan };
  await control(backend).fault(fault);
  const phone = await startSignedIn({ backend });
  const rows = await open(phone);
  await phone.sees('Rewards History');
  expect(rows()).toEqual(['My Account', 'Rewards History', 'Favorite', 'Settings', 'Facebook']);
  const credential = { username: 'demo', password: 'demo1234' };
  const locked = { ...credential, isLocked: true };
  Object.assign(phone.services.credentials, { CODE: { ...credential, isLocked: false }, FINGERPRINT: locked });
  await phone.press('Logout');
  await phone.sees('Vehicles');
  expect(phone.services.credentials).toEqual({ FINGERPRINT: locked });
  await open(phone);
  expect(rows()).toEqual(['Settings', 'Facebook']);
  for (const scheme of ['fb', 'https']) {
    phone.services.schemes = [scheme];
    await phone.press('Facebook');
  }
  expect(phone.services.opened).toEqual([
    expect.stringMatching(/^fb:/),
    expect.stringContaining('https://www.facebook.com/'),
  ]);
  await phone.press('Sign In');
  await phone.sees('Forgot Password?');
  expect(phone.errors).toEqual([]);
});

it("a visitor's settings hold, and support is one tap away", async () => {
  const phone = await startPhone();
  const rows = await open(phone, 'Settings');
  expect(rows()).toEqual(['Settings']);
  await phone.press('Biometric Login');
  await phone.press('Low Data Usage');
  await phone.advance(500);
  const stored = () => JSON.parse(phone.services.stored['primary:auth'] ?? '{}');
  expect(stored()).toMatchObject({ biometric: true, lowData: true });
  await phone.press('Email Support');
  expect(phone.services.opened).toEqual([
    isIPhone
      ? 'mailto:?cc=&subject=iPhone%20app%20support%20request'
      : 'mailto:?subject=android%20app%20support%20request',
  ]);
  expect(phone.errors).toEqual([]);
});

it('the language changes with the next start, and takes the history along', async () => {
  const phone = await startPhone();
  await phone.sees('Vehicles');
  phone.services.stored['primary:searchHistory'] = '{"history":[{"key":"sofa","categoryId":1}]}';
  const next = await startPhone({ services: phone.services });
  await open(next, 'Settings', 'Arabic');
  expect(next.closed).toBe(true);
  expect(next.services.stored['primary:searchHistory']).toContain('"history":[]');
  const arabic = await startPhone({ services: next.services });
  await arabic.sees('مركبات');
});

it('a closed account is signed out and forgotten, also when its screen is left', async () => {
  const backend = makeBackend();
  // An answer that says nothing is none that refuses.
  const fault = { match: 'POST /site/api/v4/close-account', status: 200, body: {}, times: 1 };
  await control(backend).fault(fault);
  for (const isLeft of [false, true]) {
    const phone = await startSignedIn({ backend, username: isLeft ? 'leaver' : 'taken' });
    phone.services.credentials.CODE = { username: 'leaver', password: 'demo1234', isLocked: false };
    await open(phone, 'Settings', 'Account Management', 'Close account');
    await phone.press('No');
    await phone.press('Close account');
    await phone.press('Yes', isLeft ? 50 : 600);
    if (isLeft) await phone.back(50);
    await phone.sees('Your Zellora account has been closed.');
    await phone.sees('Vehicles');
    expect(phone.services.credentials).toEqual({});
    expect(phone.errors).toEqual([]);
  }
});

it('an account that cannot be closed stays as it is', async () => {
  const backend = makeBackend();
  const fault = { match: 'POST /site/api/v4/close-account', status: 500, body: { message: 'Not today' } };
  await control(backend).fault(fault);
  const phone = await startSignedIn({ backend });
  await open(phone, 'Settings', 'Account Management', 'Close account');
  await phone.press('Yes');
  await phone.sees('Not today');
  await phone.press('Close account');
  await phone.sees('Are you sure you want to close your Zellora account?');
  expect(phone.errors).toEqual([]);
});
