import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { system } from './bundle';
import { control, sentTo } from './control';
import { startPhone } from './phone';
import { Services } from './services';

/** Opens the sign-in screen, which a visitor gets instead of My Ads. */
async function openSignIn(services = new Services(), backend = makeBackend()) {
  const phone = await startPhone({ services, backend });
  await phone.sees('Vehicles');
  await phone.press('My Ads');
  await phone.sees('Forgot Password?');
  return phone;
}

it('a visitor can correct a wrong password, and the credentials are stored after signing in', async () => {
  const backend = makeBackend();
  const phone = await openSignIn(Services.withFirebase(), backend);
  for (const link of ['Terms of Use', 'Privacy Policy']) await phone.press(link);
  expect(phone.services.opened).toEqual([
    expect.stringMatching(/\/terms-of-use$/),
    expect.stringMatching(/\/privacy-policy$/),
  ]);
  // The setting for biometric sign-in is off.
  expect(phone.texts()).not.toContain('Biometric');
  await phone.press('Sign In');
  await phone.sees('Please enter username/email');
  await phone.sees('Please enter password');
  await phone.type('Username or Email', ' demo \n');
  expect(phone.focusedField()).toBe('Password');
  await phone.type('Password', 'wrong');
  await phone.press('Sign In');
  await phone.sees('The user name or the password is not right.');
  expect(phone.texts()).toContain('demo');
  // Storing the password must not require the fingerprint.
  phone.services.biometryError = 'E_BIOMETRIC_LOCKOUT';
  await phone.type('Password', ' demo1234\n');
  await phone.sees('Vehicles');
  expect(phone.texts()).not.toContain('Skip');
  expect(phone.services.credentials).toMatchObject({
    CODE: { username: 'demo', password: 'demo1234', isLocked: false },
    FINGERPRINT: { username: 'demo', password: 'demo1234', isLocked: true },
  });
  expect(await sentTo(backend, '/login')).toEqual({ username: 'demo', password: '…', device_type: system });
  expect(phone.services.events).toContainEqual(
    expect.objectContaining({ name: 'login', userId: '1001', loginMedium: 'Email' }),
  );
  expect(await control(backend).sent(/devices.register$/)).toEqual([
    { fcmToken: 'phone-1', deviceId: 'phone-1', deviceName: 'My phone', deviceModel: 'Phone', deviceType: system },
  ]);
  expect(JSON.stringify(phone.services.stored)).not.toMatch(/demo1234|token/i);
});

it('a new password can be requested with the username', async () => {
  const phone = await openSignIn();
  await phone.press('Forgot Password?');
  await phone.type('Username or Email', 'nobody');
  await phone.press('Request Password');
  await phone.sees('Sorry, nobody is not recognized as a username or an e-mail address');
  await phone.type('nobody', 'demo');
  await phone.press('Request Password');
  await phone.sees(/^We have sent you an e-mail/);
  await phone.press('Back to Sign In');
  await phone.sees('Sign In');
  expect(phone.texts()).toContain('demo');
});

it('biometric sign-in works, and explains why if it does not', async () => {
  const services = new Services();
  Object.assign(services.stored, { reducerVersion: '1.0', 'primary:auth': '{"biometric":true}' });
  const { biometry } = services;
  services.biometry = null;
  expect((await openSignIn(services)).texts()).not.toContain('Biometric');
  services.biometry = biometry;
  services.pushToken = 'phone-1';
  const phone = await openSignIn(services);
  await phone.press('Biometric');
  await phone.sees('No credentials found.');
  await phone.press('OK');

  services.credentials.FINGERPRINT = { username: 'demo', password: 'demo1234', isLocked: true };
  for (const [error, message] of [
    ['E_BIOMETRIC_LOCKOUT', 'Biometric login failed, use your email/username and password to login'],
    ['E_BIOMETRIC_LOCKOUT_PERMANENT', 'Biometric scanner disabled due to multiple failed attempts'],
    // The phone's screen lock has changed since the password was stored.
    ['E_INTERNAL_ERROR', 'No credentials found.'],
  ] as const) {
    services.biometryError = error;
    await phone.press('Biometric');
    await phone.sees(message);
  }
  await phone.press('OK');
  services.biometryError = undefined;
  services.answers.POST_NOTIFICATIONS = 'blocked';
  await phone.press('Biometric');
  await phone.sees('Allow notification access for offers in your device settings.');
  await phone.press('Settings');
  expect(services.opened).toEqual(['settings']);
  expect(services.events).toContainEqual(expect.objectContaining({ name: 'login', loginMedium: 'Biometric' }));
  await phone.sees('Vehicles');
});

it('an action that needs an account continues after signing in, unless the sign-in was skipped', async () => {
  for (const isSkipped of [false, true]) {
    const phone = await startPhone();
    await phone.sees('Vehicles');
    await phone.onBench(({ whenSignedIn, openGallery }) => whenSignedIn(openGallery));
    if (isSkipped) {
      await phone.press('Skip');
      // This opens the sign-in screen again, without the first action.
      await phone.press('My Ads');
    }
    await phone.type('Username or Email', 'demo');
    await phone.type('Password', 'demo1234\n');
    await phone.sees(isSkipped ? 'Vehicles' : 'Gallery');
    if (!isSkipped) await phone.back();
    await phone.sees('Vehicles');
  }
});
