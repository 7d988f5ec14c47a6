import { Hono } from 'hono';
import { siteFilters } from '../data/filters';
import { nationalities, siteOptions } from '../data/siteOptions';
import { type Env, Refusal } from '../request';
import { sendUser } from '../sends';
import { issueToken } from '../tokens';
import { options } from '../words';
import { siteLists } from './siteLists';

/** Eight digits, with or without the country's prefix. */
const phoneNumber = /^(?:\+?974)?\d{8}$/;

export const site = new Hono<Env>()
  .route('/', siteLists)
  .get('/categories-v2', (c) => c.var.asked.reply(siteOptions(c.var.asked.market.start.getUTCFullYear()).categories))
  .get('/filters', (c) =>
    c.var.asked.reply({
      filters_order: siteFilters,
      filters_values: siteOptions(c.var.asked.market.start.getUTCFullYear()).filterValues,
    }),
  )
  .post('/login', (c) => {
    const { asked } = c.var;
    const name = asked.needed('username', 'Please enter your user name or e-mail address.').toLowerCase();
    const password = asked.needed('password', 'Please enter your password.');
    const person = asked.market.people.find(({ username, mail }) => name === username || name === mail);
    if (!person || asked.market.accounts.get(person.uid)?.password !== password) {
      throw new Refusal(403, 'The user name or the password is not right.');
    }
    return asked.reply({ ...issueToken(asked.market, person.uid), user: sendUser(asked.market, person) });
  })
  .post('/refresh-token', (c) => c.var.asked.reply(issueToken(c.var.asked.market, c.var.asked.signedIn.uid)))
  .post('/update-profile', (c) => {
    const { asked } = c.var;
    const person = asked.signedIn;
    const phone = asked.text('phone');
    if (phone && !phoneNumber.test(phone)) throw new Refusal(422, 'This is not a phone number of Qatar.');
    const password = asked.text('password');
    if (password && password.length < 6) throw new Refusal(422, 'A password has 6 characters or more.');
    const nationality = options(nationalities).find(({ id }) => id === asked.number('nationality'));
    Object.assign(person, {
      ...(phone ? { phone } : {}),
      ...(asked.text('birthday') ? { birthday: asked.text('birthday') } : {}),
      ...(asked.text('gender') ? { gender: asked.text('gender') } : {}),
      ...(nationality ? { nationality } : {}),
    });
    if (password) asked.market.accounts.get(person.uid)!.password = password;
    return asked.reply({ status: true, user: sendUser(asked.market, person) });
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
