import { Hono } from 'hono';
import type { Infer } from '@/services/records/schema';
import type { AuthSessionResponse, profileSchema } from '@/services/records/users';
import { nationalities } from '../data/nationalities';
import { newPerson, type Person } from '../data/people';
import { newAccount } from '../market';
import { type Asked, type Env, Refusal } from '../request';
import { sendUser } from '../sends';
import { issueToken } from '../tokens';
import { options } from '../words';
import { keepPicture, pictureOf } from './uploads';

/** Eight digits, with or without the country's prefix. */
const phoneNumber = /^(?:\+?974)?\d{8}$/;

/** What the phone is sent, in this local back end alone. */
const smsCode = '1234';

const session = ({ market }: Asked, person: Person) => ({
  ...issueToken(market, person.uid),
  user: sendUser(market, person),
});

function checkPassword(password: string) {
  if (password.length < 6) throw new Refusal(422, 'A password has 6 characters or more.');
  return password;
}

/** What a registration and an update say of a person; what they leave out stays as it is. */
function profileIn(asked: Asked): Partial<Person> {
  const phone = asked.text('phone');
  if (phone && !phoneNumber.test(phone)) throw new Refusal(422, 'This is not a phone number of Qatar.');
  const nationality = options(nationalities).find(({ id }) => id === asked.number('nationality'));
  const picture = pictureOf(asked.market, asked.text('picture_fid'));
  return {
    ...(phone ? { phone } : {}),
    ...(asked.text('birthday') ? { birthday: asked.text('birthday') } : {}),
    ...(asked.text('gender') ? { gender: asked.text('gender') } : {}),
    ...(nationality ? { nationality } : {}),
    ...(picture ? { picture } : {}),
  };
}

/** The site sends codes to the phone of who is signed in, whatever number the request names. */
function signedInAs(asked: Asked): Person {
  if (asked.id('user_id') !== asked.signedIn.uid) throw new Refusal(403, 'This is not your account.');
  return asked.signedIn;
}

export const siteAccounts = new Hono<Env>()
  .post('/login', (c) => {
    const { asked } = c.var;
    const name = asked.needed('username', 'Please enter your user name or e-mail address.').toLowerCase();
    const password = asked.needed('password', 'Please enter your password.');
    const person = asked.market.people.find(({ username, mail }) => name === username || name === mail);
    if (!person || asked.market.accounts.get(person.uid)?.password !== password) {
      throw new Refusal(403, 'The user name or the password is not right.');
    }
    return asked.reply<AuthSessionResponse>(session(asked, person));
  })
  .post('/register', (c) => {
    const { asked } = c.var;
    const { people, accounts } = asked.market;
    const username = asked.needed('username').toLowerCase();
    if (people.some((person) => person.username === username))
      throw new Refusal(422, `The name ${username} is already taken.`);
    const password = checkPassword(asked.needed('password'));
    const mail = asked.needed('email').toLowerCase();
    const uid = Math.max(...people.map((person) => person.uid)) + 1;
    const person = newPerson(uid, username, {
      name: asked.text('username'),
      mail,
      verified: false,
      ...profileIn(asked),
    });
    people.push(person);
    accounts.set(uid, newAccount(password));
    return asked.reply<AuthSessionResponse>(session(asked, person));
  })
  .post('/refresh-token', (c) => c.var.asked.reply(issueToken(c.var.asked.market, c.var.asked.signedIn.uid)))
  .post('/password', (c) => {
    const { asked } = c.var;
    const name = asked.needed('name').toLowerCase();
    const isKnown = asked.market.people.some(({ username, mail }) => name === username || name === mail);
    return isKnown ? asked.reply({ message: 'We have sent you an e-mail with what to do next.' }) : c.body(null, 404);
  })
  .post('/upload-profile-picture', async (c) =>
    c.var.asked.reply(await keepPicture(c.var.asked, 'files[field_picture_und_0]')),
  )
  .post('/update-profile', (c) => {
    const { asked } = c.var;
    const person = asked.signedIn;
    const news = profileIn(asked);
    const password = asked.text('password');
    if (password) asked.market.accounts.get(person.uid)!.password = checkPassword(password);
    if (news.phone && news.phone !== person.phone) person.verified = false;
    if (asked.text('mail')) person.mail = asked.text('mail');
    Object.assign(person, news);
    return asked.reply<Infer<typeof profileSchema>>({ status: true, user: sendUser(asked.market, person) });
  })
  .post('/sms-verification', (c) => {
    const person = signedInAs(c.var.asked);
    if (c.var.asked.needed('code') !== smsCode) throw new Refusal(422, 'This is not the code that we sent.');
    person.verified = true;
    return c.var.asked.reply({ status: true });
  })
  .post('/resend-sms-verification', (c) => {
    signedInAs(c.var.asked);
    return c.var.asked.reply({ status: true });
  })
  .post('/close-account', (c) => {
    const { asked } = c.var;
    asked.market.accounts.delete(asked.signedIn.uid);
    return asked.reply({ status: true });
  })
  .post('/set-push-tokens', (c) => {
    c.var.asked.needed('push_token');
    return c.var.asked.reply({ status: true });
  })
  .post('/get-notification-setting', (c) => {
    const { asked } = c.var;
    return asked.reply({ send_notification: asked.market.silent.has(asked.signedIn.uid) ? 0 : 1 });
  })
  .post('/update-notification-setting', (c) => {
    const { asked } = c.var;
    const { uid } = asked.signedIn;
    if (asked.flag('send_notification')) asked.market.silent.delete(uid);
    else asked.market.silent.add(uid);
    return asked.reply({ status: true });
  });
