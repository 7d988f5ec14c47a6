import { Hono } from 'hono';
import type { Infer } from '@/services/records/schema';
import type { AuthSessionResponse, profileSchema } from '@/services/records/users';
import { nationalities } from '../data/nationalities';
import { createPerson, type Person } from '../data/people';
import { LocalizedText, options } from '../localization';
import { createAccount, type MarketData } from '../market';
import { type ApiRequest, type Env, HttpError } from '../request';
import { toUserRecord } from '../responseRecords';
import { issueToken } from '../tokens';
import { getUploadedPictureUrl, storeUploadedFile } from './uploads';

/** Phone numbers in Qatar have eight digits, with or without the country code. */
const PHONE_NUMBER = /^(?:\+?974)?\d{8}$/;

/** Every verification code is the same, since no SMS is sent. */
const SMS_CODE = '1234';

const messages = {
  wrongPassword: new LocalizedText(
    'The user name or the password is not right.',
    'اسم المستخدم أو كلمة المرور غير صحيحة.',
  ),
  wrongCode: new LocalizedText('This is not the code that we sent.', 'هذا ليس الرمز الذي أرسلناه.'),
  passwordMailSent: new LocalizedText(
    'We have sent you an e-mail with what to do next.',
    'أرسلنا إليك رسالة بالبريد الإلكتروني فيها الخطوات التالية.',
  ),
};

const createSession = ({ market }: ApiRequest, person: Person) => ({
  ...issueToken(market, person.uid),
  user: toUserRecord(market, person),
});

/** Finds an account by its user name or e-mail address, in capital or small letters. */
function findPerson({ people }: MarketData, name: string) {
  const wanted = name.toLowerCase();
  return people.find(({ username, mail }) => username.toLowerCase() === wanted || mail.toLowerCase() === wanted);
}

function checkPassword(password: string) {
  if (password.length < 6) throw new HttpError(422, 'A password has 6 characters or more.');
}

/** Returns only the fields that were sent. */
function parseProfile(request: ApiRequest): Partial<Person> {
  const [phone, birthday, gender] = ['phone', 'birthday', 'gender'].map((name) => request.text(name));
  if (phone && !PHONE_NUMBER.test(phone)) throw new HttpError(422, 'This is not a phone number of Qatar.');
  if (birthday && !/^\d{4}-\d\d-\d\d$/.test(birthday)) throw new HttpError(422, '"birthday" is not a date.');
  if (gender && !/^(fe)?male$/.test(gender)) throw new HttpError(422, 'Unknown gender.');
  const nationality = options(nationalities).find(({ id }) => id === request.number('nationality'));
  if (request.text('nationality') && !nationality) throw new HttpError(422, 'Unknown nationality.');
  const picture = getUploadedPictureUrl(request.market, request.text('picture_fid'));
  if (request.text('picture_fid') && !picture) throw new HttpError(422, 'Unknown picture.');
  return {
    ...(phone && { phone }),
    ...(birthday && { birthday }),
    ...(gender && { gender }),
    ...(nationality && { nationality }),
    ...(picture && { picture }),
  };
}

/** Throws a 403 error if `user_id` isn't the signed-in user. */
function requireOwnAccount(request: ApiRequest): Person {
  const userId = request.requireNumber('user_id');
  const person = request.requireSignedIn();
  if (userId !== person.uid) throw new HttpError(403, 'This is not your account.');
  return person;
}

export const siteAccountRoutes = new Hono<Env>()
  .post('/login', (c) => {
    const { request } = c.var;
    const name = request.requireText('username', 'Please enter your user name or e-mail address.');
    const password = request.requireText('password', 'Please enter your password.');
    const person = findPerson(request.market, name);
    if (!person || request.market.accounts.get(person.uid)?.password !== password) {
      throw new HttpError(403, messages.wrongPassword.in(request.language));
    }
    return request.respond<AuthSessionResponse>(createSession(request, person));
  })
  .post('/register', (c) => {
    const { request } = c.var;
    const { people, accounts } = request.market;
    const username = request.requireText('username');
    if (findPerson(request.market, username)) {
      const message = new LocalizedText(`The name ${username} is already taken.`, `الاسم ${username} مستخدم من قبل.`);
      throw new HttpError(422, message.in(request.language));
    }
    const password = request.requireText('password');
    checkPassword(password);
    const mail = request.requireText('email').toLowerCase();
    const uid = Math.max(...people.map((person) => person.uid)) + 1;
    const person = createPerson(uid, username, {
      mail,
      verified: false,
      ...parseProfile(request),
    });
    people.push(person);
    accounts.set(uid, createAccount(password));
    return request.respond<AuthSessionResponse>(createSession(request, person));
  })
  .post('/refresh-token', (c) =>
    c.var.request.respond(issueToken(c.var.request.market, c.var.request.requireSignedIn().uid)),
  )
  .post('/password', (c) => {
    const { request } = c.var;
    return findPerson(request.market, request.requireText('name'))
      ? request.respond({ message: messages.passwordMailSent })
      : c.body(null, 404);
  })
  .post('/upload-profile-picture', async (c) =>
    c.var.request.respond(await storeUploadedFile(c.var.request, 'files[field_picture_und_0]')),
  )
  .post('/update-profile', (c) => {
    const { request } = c.var;
    const person = request.requireSignedIn();
    const changes = parseProfile(request);
    const password = request.text('password');
    if (password) {
      checkPassword(password);
      request.market.accounts.get(person.uid)!.password = password;
    }
    // A new phone number has to be verified again.
    if (changes.phone && changes.phone !== person.phone) person.verified = false;
    if (request.text('mail')) person.mail = request.text('mail');
    Object.assign(person, changes);
    return request.respond<Infer<typeof profileSchema>>({ status: true, user: toUserRecord(request.market, person) });
  })
  .post('/sms-verification', (c) => {
    const { request } = c.var;
    const person = requireOwnAccount(request);
    if (request.requireText('code') !== SMS_CODE) throw new HttpError(422, messages.wrongCode.in(request.language));
    person.verified = true;
    return request.respond({ status: true });
  })
  .post('/resend-sms-verification', (c) => {
    requireOwnAccount(c.var.request);
    return c.var.request.respond({ status: true });
  })
  .post('/close-account', (c) => {
    const { request } = c.var;
    request.market.accounts.delete(request.requireSignedIn().uid);
    return request.respond({ status: true });
  })
  .post('/set-push-tokens', (c) => {
    c.var.request.requireText('push_token');
    return c.var.request.respond({ status: true });
  })
  .post('/get-notification-setting', (c) => {
    const { request } = c.var;
    const isOff = request.market.usersWithoutPush.has(request.requireSignedIn().uid);
    return request.respond({ send_notification: isOff ? 0 : 1 });
  })
  .post('/update-notification-setting', (c) => {
    const { request } = c.var;
    const { uid } = request.requireSignedIn();
    if (request.flag('send_notification')) request.market.usersWithoutPush.delete(uid);
    else request.market.usersWithoutPush.add(uid);
    return request.respond({ status: true });
  });
