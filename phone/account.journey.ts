import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { isIPhone, system } from './bundle';
import { control, sentTo } from './control';
import { type Phone, startPhone } from './phone';
import { Services } from './services';
import { startSignedIn } from './signedIn';
import { createPictureBytes } from './writeAd';

const photo = () => new File([createPictureBytes(640, 480)], 'me.png', { type: 'image/png' });

/**
 * Opens the sign-up form from the sign-in screen, and fills in the required fields. The return key leads from one to
 * the next.
 */
async function fillSignUp(phone: Phone, name: string) {
  await phone.press('Sign Up');
  for (const [field, text, nextField] of [
    ['Username', name, 'Password'],
    ['Password', 'secret', 'Confirm Password'],
    // A space after the password is ignored.
    ['Confirm Password', 'secret ', 'Email address'],
    ['Email address', 'amal@example.com', 'Phone Number'],
  ] as const) {
    await phone.type(field, `${text}\n`);
    expect(phone.focusedField()).toBe(nextField);
  }
}

it('a visitor fills in the whole sign-up form and verifies the phone number', async () => {
  const backend = makeBackend();
  const services = Services.withFirebase();
  const phone = await startPhone({ backend, services });
  await phone.sees('Vehicles');
  await phone.press('My Ads');
  await fillSignUp(phone, 'taken');
  await phone.type('Confirm Password', 'secret2');
  await phone.type('Email address', 'amal@example');
  await phone.type('Phone Number', '5550');
  await phone.press('Register');
  await phone.sees('Password Mismatch');
  expect(phone.texts()).toEqual(expect.arrayContaining(['Please enter valid email.', 'Invalid Phone number']));
  await phone.type('Confirm Password', 'secret');
  await phone.type('Email address', 'amal@example.com');
  await phone.type('Phone Number', '٩٧٤٥٥٥٠١٢٣٤');
  phone.services.date = new Date(1991, 0, 2);
  await phone.press(/^Birthday/);
  if (isIPhone) await phone.press('Done');
  await phone.press('Nationality');
  await phone.press('Z');
  await phone.press('Zambian');
  await phone.press('Done');
  // The list reopens at the selected option. Cancelling it keeps that option.
  await phone.press('Nationality, Zambian');
  await phone.press('Zimbabwean');
  await phone.press('Cancel');
  phone.services.item = 'Female';
  await phone.scrollTo(/^Gender/);
  await phone.press(/^Gender/);
  if (isIPhone) await phone.press('Done');
  phone.services.picks = [photo()];
  phone.services.preparing = 2000;
  await phone.scrollTo('Choose Image');
  await phone.press('Choose Image');
  await phone.press('Choose from gallery');
  await phone.press('Register');
  await phone.sees('Please wait. Profile image is uploading');
  await phone.advance(2000);
  await phone.press('Register');
  await phone.sees('The name taken is already taken.');

  await phone.type('taken', 'Amal');
  await phone.press('Register');
  await phone.sees('Resend OTP in 59s');
  expect(await sentTo(backend, '/register')).toEqual({
    username: 'Amal',
    password: '…',
    email: 'amal@example.com',
    phone: '+97455501234',
    birthday: '1991-01-02',
    gender: 'female',
    nationality: expect.any(String),
    picture_fid: '1',
    picture_width: '640',
    picture_height: '480',
    device_type: system,
    ignore_mobile: 'true',
  });

  await phone.sees('+97455501234');
  expect(phone.spoken()).not.toContain('Back');
  await phone.press('Verify');
  await phone.sees('Verification code is missing');
  await phone.type('Verification Code', '1\n');
  await phone.sees('SMS verification failed. Try again later');
  await phone.advance(60_000);
  await phone.press('Resend OTP');
  await phone.sees(/^Resend OTP in 5/);
  await phone.type('1', ' ١٢-٣٤\n');
  await phone.sees('Vehicles');
  const userFields = { user_id: expect.any(String) };
  expect(await sentTo(backend, '/resend-sms-verification')).toEqual(userFields);
  expect(await sentTo(backend, '/sms-verification')).toEqual({ code: '1234', isVerifying: 'false', ...userFields });
  await phone.press('More');
  await phone.press('My Account');
  expect(phone.texts()).toEqual([
    ...['User Profile', 'Amal', 'Member Since  Dec 2026'],
    ...['Email', 'amal@example.com', 'Phone', '+97455501234', 'Nationality', 'Zambian'],
    ...['Date Of Birth', '1991-01-02', 'Gender', 'Female'],
  ]);
  expect(phone.services.events).toContainEqual({ name: 'sign_up', method: 'email' });
  expect(phone.services.credentials).toMatchObject({ FINGERPRINT: { username: 'Amal', password: 'secret' } });
});

it.each(['', '55501234'])(
  'after signing up, the visitor returns to the screen that required an account (phone number: %j)',
  async (number) => {
    const backend = makeBackend();
    const phone = await startPhone({ backend });
    await phone.sees('Vehicles');
    await phone.onBench(({ whenSignedIn, openGallery }) => whenSignedIn(openGallery));
    await fillSignUp(phone, 'Amal');
    await phone.type('Phone Number', number);
    await phone.press('Register');
    if (number) await phone.press('Skip');
    await phone.sees('Gallery');
    expect((await sentTo(backend, '/register')).phone).toBe(number || undefined);
    await phone.back();
    await phone.sees('Vehicles');
    await phone.back();
    expect(phone.closed).toBe(!isIPhone);
  },
);

/** Starts the app for a user who has signed in with a password before, and opens the user's profile. */
async function openProfile(backend: ReturnType<typeof makeBackend>) {
  const phone = await startSignedIn({ backend });
  // The app compares this with the old password that the user types to change it.
  phone.services.credentials.CODE = { username: 'demo', password: 'demo1234', isLocked: false };
  await phone.sees('Vehicles');
  await phone.press('More');
  await phone.press('My Account');
  await phone.sees('User Profile');
  return phone;
}

it('updating the profile only sends the changed fields', async () => {
  const backend = makeBackend();
  const phone = await openProfile(backend);
  await phone.press('Edit');
  // The form is complete only after its options have loaded.
  await phone.sees('Female');
  await phone.press('Update');
  await phone.sees('Your profile has been updated');
  await phone.sees('User Profile');

  phone.services.date = new Date(1991, 0, 2);
  phone.services.item = 'Male';
  await phone.press('Edit');
  for (const picker of [/^Date Of Birth/, /^Gender/]) {
    await phone.press(picker);
    if (isIPhone) await phone.press('Done');
  }
  for (const label of [/^Nationality/, 'Z', 'Zambian', 'Done', 'Update']) await phone.press(label);
  await phone.sees('1991-01-02');
  expect(phone.texts()).toEqual(expect.arrayContaining(['Zambian', 'Male']));
  const userFields = { user_id: '1001', device_type: system };
  expect(await sentTo(backend, '/update-profile')).toEqual({
    birthday: '1991-01-02',
    gender: 'male',
    nationality: expect.any(String),
    ...userFields,
  });

  phone.services.picks = [photo()];
  phone.services.answers.CAMERA = 'blocked';
  for (const label of ['Edit', 'Choose Image', 'Take a photo']) await phone.press(label);
  await phone.sees('Camera permission is required to capture images');
  await phone.press('Settings');
  expect(phone.services.opened).toEqual(['settings']);
  phone.services.answers.CAMERA = 'granted';
  for (const label of ['Choose Image', 'Take a photo', 'Update']) await phone.press(label);
  await phone.sees('User Profile');
  expect(await sentTo(backend, '/update-profile')).toEqual({ picture_fid: '1', ...userFields });
});

it('a phone number that the server writes with blanks is valid, and no change', async () => {
  const backend = makeBackend();
  const body = new URLSearchParams({ username: 'demo', password: 'demo1234' });
  const { user } = await (await backend.request('/site/api/v4/login', { method: 'POST', body })).json();
  const reply = { status: true, user: { ...user, phone: '+974 0555 0100' } };
  await control(backend).fault({ match: 'POST /site/api/v4/update-profile', body: reply });
  const phone = await openProfile(backend);
  await phone.sees('+974 0555 0100');
  await phone.press('Edit');
  await phone.press('Update');
  await phone.sees('Your profile has been updated');
  // Nothing was sent after the request that loads the profile.
  expect(await sentTo(backend, '/update-profile')).toEqual({});
});

it('a profile cannot be saved while its picture is being prepared, and leaving the form discards the picture', async () => {
  const backend = makeBackend();
  const phone = await openProfile(backend);
  phone.services.picks = [photo()];
  phone.services.preparing = 3000;
  await phone.press('Edit');
  await phone.press('Choose Image');
  await phone.press('Choose from gallery');
  await phone.press('Update');
  await phone.sees('Please wait. Profile image is uploading');
  await phone.back();
  await phone.advance(5000);
  await phone.press('Edit');
  await phone.press('Update');
  await phone.sees('User Profile');
  expect(await sentTo(backend, '/update-profile')).toEqual({});
});

it('a new password requires the old one, and is stored for the next biometric sign-in', async () => {
  const phone = await openProfile(makeBackend());
  await phone.press('Edit');
  await phone.scrollTo('Old Password');
  await phone.type('Old Password', 'guess12');
  await phone.press('Update');
  await phone.sees('Input new password');
  await phone.type('New Password', 'secret\n');
  expect(phone.focusedField()).toBe('Confirm Password');
  await phone.type('Confirm Password', 'secret2');
  await phone.press('Update');
  await phone.sees('New Password Mismatch');
  await phone.type('Confirm Password', 'secret');
  await phone.press('Update');
  await phone.sees('Old Password Mismatch');
  await phone.press('OK');
  await phone.type('Old Password', 'demo1234\n');
  expect(phone.focusedField()).toBe('New Password');
  await phone.press('Update');
  await phone.sees('User Profile');
  const storedCredential = { username: 'demo', password: 'secret' };
  expect(phone.services.credentials).toMatchObject({ CODE: storedCredential, FINGERPRINT: storedCredential });
});

it('a new phone number has to be verified, and then appears in the profile', async () => {
  const backend = makeBackend();
  const phone = await openProfile(backend);
  await phone.press('Edit');
  await phone.type('Phone*', '5550\n');
  expect(phone.focusedField()).toBe('Old Password');
  await phone.press('Update');
  await phone.sees('Invalid Phone number');
  await phone.type('Phone*', '55509876');
  await phone.press('Update');
  await phone.sees('Resend OTP in 59s');
  expect(await sentTo(backend, '/resend-sms-verification')).toEqual({ user_id: '1001' });
  expect(phone.texts()).not.toContain('Skip');
  expect(phone.spoken()).toContain('Back');
  // The profile still offers to verify the number later.
  await phone.back();
  const fault = {
    match: 'POST /site/api/v4/resend-sms-verification',
    status: 429,
    body: { message: 'Too many codes' },
  };
  await control(backend).fault(fault);
  await phone.press('Verify');
  await phone.sees('Too many codes');
  expect(await sentTo(backend, '/resend-sms-verification')).toEqual({ user_id: '1001' });
  await phone.type('Verification Code', '1234\n');
  await phone.sees('User Profile');
  expect(phone.texts()).toContain('55509876');
  expect(phone.texts()).not.toContain('Verify');
  await phone.back();
  await phone.sees('Logout');
});

it('a user without a phone number has to add and verify one before posting', async () => {
  const phone = await startSignedIn({ username: 'newcomer' });
  await phone.sees('Vehicles');
  for (const label of ['Create Ad', 'Items', 'Living Room', 'Verify']) await phone.press(label);
  await phone.sees('User Profile');
  expect(phone.drawings()).toEqual(['unverified']);
  expect(phone.texts().slice(3)).toEqual([
    ...['Email', 'newcomer@example.com', 'Phone', '-', 'Nationality', '-'],
    ...['Date Of Birth', '1990-05-17', 'Gender', 'Male'],
  ]);
  await phone.press('Edit');
  await phone.press('Update');
  await phone.sees('Please enter your phone number');
  await phone.type('Phone*', '٥٥٥٠٩٨٧٦');
  await phone.press('Update');
  await phone.type('Verification Code', '1234\n');
  await phone.sees('55509876');
  expect(phone.drawings()).toEqual(['verified']);
});

it('when the server has ended the session, the app signs out once and opens the home screen', async () => {
  const backend = makeBackend();
  const phone = await openProfile(backend);
  await phone.press('Edit');
  await backend.request('/dev/accounts/demo', { method: 'POST', body: '{"signOut":true}' });
  await phone.type('Phone*', '55509876');
  await phone.press('Update');
  await phone.sees('Your session has ended. Please sign in again.');
  await phone.sees('Vehicles');
  await phone.press('More');
  expect(phone.texts()).toContain('Sign In');
  expect(phone.texts()).not.toContain('My Account');
  expect(phone.services.credentials.TOKEN).toBeUndefined();
});
