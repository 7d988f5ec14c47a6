import { Hono } from 'hono';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { showroomOwners } from '../catalogue';
import { address, showrooms } from '../data/gallery';
import type { Item } from '../data/item';
import type { Shelf } from '../data/ownerActions';
import type { Person } from '../data/people';
import { places } from '../data/places';
import { type Asked, type Env, matches, newest, page } from '../request';
import { sendItem } from '../sends';
import { active, itemOf } from './siteItems';

const priceOf = (item: Item) => Number(item.price) || 0;

function sorted(asked: Asked, items: readonly Item[]): Item[] {
  const byDate = newest(items, (item) => item.publishDate);
  const by = asked.text('pricesort');
  if (by === 'lowToHighPrice') return byDate.sort((one, other) => priceOf(one) - priceOf(other));
  if (by === 'highToLowPrice') return byDate.sort((one, other) => priceOf(other) - priceOf(one));
  if (asked.flag('show_pined'))
    return byDate.sort((one, other) => Number(other.hidden.promoted) - Number(one.hidden.promoted));
  return byDate;
}

/** What an ad was given under each search parameter of its category. */
const choices = [
  'device_make',
  'device_make_model',
  'role',
  'job_role_position',
  'emp_type',
  'level',
  'years',
  'salary_range',
] as const;

function fits(asked: Asked): (item: Item) => boolean {
  const category = asked.number('im_cl_category');
  const subs = asked.numbers('cl_category').filter((id) => id !== category);
  const from = asked.number('cl_price_min') ?? 0;
  const to = asked.number('cl_price_max') ?? Number.POSITIVE_INFINITY;
  const areas = [...asked.numbers('cl_location'), ...asked.numbers('jobseeker_location')];
  const wanted = choices.map((name) => [name, asked.texts(name)] as const).filter(([, values]) => values.length > 0);
  const seller = asked.number('uid');
  return (item) =>
    (!category || item.category_id === category) &&
    (subs.length === 0 || item.subcategory_id === subs.at(-1)) &&
    priceOf(item) >= from &&
    priceOf(item) <= to &&
    (areas.length === 0 || areas.includes(item.hidden.place.area[0])) &&
    (seller === undefined || item.user_id === seller) &&
    (asked.flag('show_sold') !== false || !item.hidden.sold) &&
    (!asked.flag('brand_new') || item.hidden.brandNew) &&
    asked.text('cl_type') !== 'wanted' &&
    wanted.every(([name, values]) => values.includes(String(item.hidden.choices[name]))) &&
    matches(asked.text('keyword'), item.title, item.hidden.body, item.position, item.location);
}

function search(asked: Asked, type: Item['type']): Response {
  const found = active(asked).filter((item) => item.type === type);
  const rows = sorted(asked, found.filter(fits(asked)));
  return asked.reply({
    items: page(rows, asked.number('page'), 20).rows.map((item) => sendItem(asked, item)),
    count: rows.length,
  });
}

function featured(asked: Asked, types: readonly Item['type'][], size: string): Response {
  const category = asked.id('category');
  const found = active(asked).filter(
    (item) =>
      types.includes(item.type) &&
      !item.hidden.sold &&
      (item.category_id === category || item.subcategory_id === category) &&
      (!asked.flag('promoted') || item.hidden.promoted || item.hidden.featured),
  );
  const rows = newest(found, (item) => item.publishDate);
  return asked.reply({ items: page(rows, 1, asked.number(size)).rows.map((item) => sendItem(asked, item)) });
}

/** The user's own ads, or with `user_id` those of a seller. */
function listOf(asked: Asked, shelf: Shelf): Response {
  const owner = (shelf === 'active' && asked.number('user_id')) || asked.signedIn.uid;
  const rows = asked.market.items.filter(
    (item) => item.user_id === owner && item.hidden.shelf === shelf && matches(asked.text('keyword'), item.title),
  );
  const { rows: shown } = page(
    newest(rows, (item) => item.publishDate),
    asked.number('page'),
    asked.number('number_of_ads'),
  );
  return asked.reply({ items: shown.map((item) => sendItem(asked, item)) });
}

function showroom(person: Person, index: number, category: number, sub: number) {
  const place = places[(index * 5 + 3) % places.length]!;
  const line = (field: string, value: string) => ({ field, value });
  return {
    id: person.uid,
    title: person.name,
    pictures: [address(showrooms[person.uid % showrooms.length]!)],
    path: `/showrooms/${person.username}`,
    poster: { uid: person.uid, name: person.name },
    category_id: category,
    subcategory_id: sub,
    phone: person.phone,
    email: person.mail,
    whatsapp: person.phone,
    url: `/showrooms/${person.username}`,
    location: {
      lat: place.lat,
      long: place.lon,
      name: place.area[1],
      translation: { en: place.area[1], ar: place.area[2] },
    },
    zones: line('zones', String(place.zone)),
    building: line('building', String(12 + index * 7)),
    street: line('street', String(210 + index * 15)),
  };
}

export const siteLists = new Hono<Env>()
  .get('/search', (c) => search(c.var.asked, 'classified'))
  .get('/search-jobs', (c) => search(c.var.asked, 'job'))
  .get('/search-jobseekers', (c) => search(c.var.asked, 'jobseeker'))
  .post('/featured-ads', (c) => featured(c.var.asked, ['classified'], 'number_of_ads'))
  .post('/featured-jobs', (c) => featured(c.var.asked, ['job'], 'number_of_ads'))
  .post('/featured-jobseekers', (c) => featured(c.var.asked, ['jobseeker'], 'number_of_jobseekers'))
  .post('/profile-current-ads', (c) => listOf(c.var.asked, 'active'))
  .post('/profile-unpublished-ads', (c) => listOf(c.var.asked, 'draft'))
  .post('/profile-history-ads', (c) => listOf(c.var.asked, 'archive'))
  .post('/favourites', (c) => {
    const { asked } = c.var;
    asked.signedIn;
    const saved = asked.market.items.filter((item) => asked.saved('site', item.id));
    return asked.reply({
      items: page(saved, asked.number('page'), asked.number('number_of_ads')).rows.map((item) => sendItem(asked, item)),
    });
  })
  .post('/get-favourites-count', (c) => {
    const { asked } = c.var;
    asked.signedIn;
    return asked.reply({ count: asked.market.items.filter((item) => asked.saved('site', item.id)).length });
  })
  .post('/update-favourite', (c) => {
    const { asked } = c.var;
    const item = itemOf(asked, 'entity_id', ['classified', 'job', 'jobseeker']);
    asked.save('site', item.id, asked.needed('action') !== '0');
    return asked.reply({ status: true });
  })
  .post('/showrooms', (c) => {
    const { asked } = c.var;
    const category = asked.number('im_cl_category') ?? CATEGORIES_IDS.Vehicles;
    const sub = asked.id('cl_category');
    const found = showroomOwners(asked.market, sub).filter((person) => matches(asked.text('keyword'), person.name));
    return asked.reply({ items: found.map((person, index) => showroom(person, index, category, sub)) });
  });
