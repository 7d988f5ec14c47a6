import { REWARDS_SUBSCRIPTION_TYPE_ID } from '@rewards/config/RewardsConstants';
import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { isIPhone } from './bundle';
import { control } from './control';
import { type Phone, startPhone } from './phone';
import { Services } from './services';
import { startSignedIn } from './signedIn';

const ROWS = ['My Account', 'Rewards History', 'Favorite', 'Settings', 'Facebook', 'Account Management'];

/** Opens the More screen and then these rows of it. Returns a function that lists which of `ROWS` are visible. */
async function openMore(phone: Phone, ...rows: string[]) {
  await phone.sees('Vehicles');
  for (const row of ['More', ...rows]) await phone.press(row);
  const listVisibleRows = () => phone.texts().filter((text) => ROWS.includes(text));
  return listVisibleRows;
}

it('the More screen shows the account pages until the user signs out', async () => {
  const backend = makeBackend();
  // The rewards history is only listed for customers with a plan.
  const plan = { subscriptions: [{ subscriptionTypeId: REWARDS_SUBSCRIPTION_TYPE_ID.BASIC }] };
  const fault = { match: 'GET /rewards/dashboard/summary', status: 200, body: plan };
  await control(backend).fault(fault);
  const services = Services.withFirebase();
  services.stored['primary:searchHistory'] = '{"history":[{"key":"sofa","categoryId":1}]}';
  services.stored['primary:itemsDetail'] = '{"itemsDetail":[{"id":"7","title":"Viewed sofa"}]}';
  const phone = await startSignedIn({ backend, services });
  const rows = await openMore(phone);
  await phone.sees('Rewards History');
  expect(rows()).toEqual(['My Account', 'Rewards History', 'Favorite', 'Settings', 'Facebook']);
  const favoriteCount = '11';
  expect(phone.texts()).toContain(favoriteCount);
  await phone.press('Rewards History');
  expect(await phone.onBench(({ screen }) => screen()?.name)).toBe('RewardsHistoryScreen');
  expect(phone.drawings()).toEqual(['verified']);
  await phone.back();
  for (const label of ['Settings', 'Clear Search History', 'Yes']) await phone.press(label);
  expect(services.stored['primary:searchHistory']).toContain('"history":[]');
  expect(services.stored['primary:itemsDetail']).toContain('"itemsDetail":[]');
  expect(services.events).toContainEqual(expect.objectContaining({ name: 'clear_search_history', userId: '1001' }));
  await phone.back();
  const credential = { username: 'demo', password: 'demo1234' };
  const lockedCredential = { ...credential, isLocked: true };
  Object.assign(phone.services.credentials, {
    CODE: { ...credential, isLocked: false },
    FINGERPRINT: lockedCredential,
  });
  await phone.press('Logout');
  await phone.sees('Vehicles');
  expect(phone.services.credentials).toEqual({ FINGERPRINT: lockedCredential });
  await openMore(phone);
  const rowsOfVisitor = ['Settings & Privacy', 'Settings', 'join us', 'Facebook', 'Twitter', 'Instagram', 'Sign In'];
  const tabs = ['Home', 'Browse', 'Create Ad', 'My Ads', 'More'];
  expect(phone.texts()).toEqual(['More', ...rowsOfVisitor, 'Version 1.0.0 (1)  Env: DEV', ...tabs]);
  const screenViews = services.events.filter(({ name }) => name === 'screen_view');
  expect(screenViews).toMatchObject([
    { screen_name: 'Home_Screen' },
    { screen_name: 'Setting_Screen' },
    { screen_name: 'Home_Screen' },
  ]);
  await phone.press('Sign In');
  await phone.sees('Forgot Password?');
});

it('our pages in social networks open in their apps or, without these, in the browser', async () => {
  const phone = await startPhone();
  await openMore(phone);
  for (const schemes of [['fb', 'twitter', 'instagram'], ['https']]) {
    phone.services.schemes = schemes;
    for (const network of ['Facebook', 'Twitter', 'Instagram']) await phone.press(network);
  }
  expect(phone.services.opened).toEqual([
    expect.stringContaining(isIPhone ? 'fb://profile/' : 'fb://page/'),
    expect.stringMatching(/^twitter:/),
    expect.stringMatching(/^instagram:/),
    expect.stringContaining('https://www.facebook.com/'),
    expect.stringContaining('https://twitter.com/'),
    expect.stringContaining('https://www.instagram.com/'),
  ]);
});

it('settings of a visitor are stored, and the links open an e-mail and our web pages', async () => {
  const services = Services.withFirebase();
  const phone = await startPhone({ services });
  const rows = await openMore(phone, 'Settings');
  expect(rows()).toEqual(['Settings']);
  await phone.press('Biometric Login');
  await phone.press('Low Data Usage');
  await phone.advance(500);
  const stored = () => JSON.parse(phone.services.stored['primary:auth'] ?? '{}');
  expect(stored()).toMatchObject({ biometric: true, lowData: true });
  expect(phone.checked()).toEqual(['Biometric Login', 'Low Data Usage', 'More']);
  await phone.press('Low Data Usage');
  expect(phone.checked()).toEqual(['Biometric Login', 'More']);
  for (const label of ['Email Support', 'Terms & Privacy', 'More Zellora']) await phone.press(label);
  expect(phone.services.opened).toEqual([
    isIPhone
      ? 'mailto:?cc=&subject=iPhone%20app%20support%20request'
      : 'mailto:?subject=android%20app%20support%20request',
    'http://phone.test/web/guidelines/classifieds',
    'http://phone.test/web/',
  ]);
  for (const label of ['Clear Search History', 'Yes']) await phone.press(label);
  expect(services.events).toContainEqual(
    expect.objectContaining({ name: 'clear_search_history', userId: 'Anonymous User' }),
  );
});

it('changing the language restarts the app and clears the search history', async () => {
  const phone = await startPhone();
  await phone.sees('Vehicles');
  phone.services.stored['primary:searchHistory'] = '{"history":[{"key":"sofa","categoryId":1}]}';
  const nextStart = await startPhone({ services: phone.services });
  await openMore(nextStart, 'Settings', 'Low Data Usage', 'Arabic');
  expect(nextStart.closed).toBe(true);
  expect(nextStart.services.stored['primary:searchHistory']).toContain('"history":[]');
  Object.assign(nextStart.services, { pushToken: 'phone-1' });
  const arabicStart = await startPhone({ services: nextStart.services });
  await arabicStart.sees('مركبات');
  await arabicStart.press('إعلاناتي');
  await arabicStart.type('اسم المستخدم أو البريد الإلكتروني', 'demo');
  await arabicStart.type('كلمة المرور', 'guess\n');
  const wrongPasswordMessage = 'اسم المستخدم أو كلمة المرور غير صحيحة.';
  await arabicStart.sees(wrongPasswordMessage);
  expect(arabicStart.services.events).toContainEqual(
    expect.objectContaining({ name: 'app_layout', language: 'Arabic', dataMode: 'Low Data' }),
  );
});

it('closing the account signs out and deletes the stored password, even if the user leaves the screen', async () => {
  const backend = makeBackend();
  // An empty response counts as success.
  const fault = { match: 'POST /site/api/v4/close-account', status: 200, body: {}, times: 1 };
  await control(backend).fault(fault);
  for (const isLeft of [false, true]) {
    const services = Services.withFirebase();
    const phone = await startSignedIn({ backend, services, username: isLeft ? 'leaver' : 'taken' });
    phone.services.credentials.CODE = { username: 'leaver', password: 'demo1234', isLocked: false };
    await openMore(phone, 'Settings', 'Account Management', 'Close account');
    await phone.press('No');
    await phone.press('Close account');
    await phone.press('Yes', isLeft ? 50 : 600);
    if (isLeft) await phone.back(50);
    await phone.sees('Your Zellora account has been closed.');
    await phone.sees('Vehicles');
    expect(services.credentials).toEqual({});
    expect(services.events).toContainEqual(
      expect.objectContaining({ name: 'account_closed', userId: expect.stringMatching(/^1\d{3}$/) }),
    );
  }
});

it('if closing the account fails, the user stays signed in', async () => {
  const backend = makeBackend();
  const fault = { match: 'POST /site/api/v4/close-account', status: 500, body: { message: 'Not today' } };
  await control(backend).fault(fault);
  const phone = await startSignedIn({ backend, username: 'tester' });
  await openMore(phone);
  // A free trial has a rewards history, too.
  await phone.sees('Rewards History');
  for (const row of ['Settings', 'Account Management', 'Close account']) await phone.press(row);
  await phone.press('Yes');
  await phone.sees('Not today');
  await phone.press('Close account');
  await phone.sees('Are you sure you want to close your Zellora account?');
});
