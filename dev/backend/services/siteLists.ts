import { Hono } from 'hono';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { showroomsSchema as showroomList } from '@/services/records/categories';
import type { Infer } from '@/services/records/schema';
import type { siteAdListSchema } from '@/services/records/siteAds';
import { showroomOwners } from '../catalogue';
import { address, showrooms } from '../data/gallery';
import type { Item } from '../data/item';
import type { Shelf } from '../data/ownerActions';
import type { Person } from '../data/people';
import { type Asked, type Env, matches, newest, page } from '../request';
import { sendItem } from '../sends';
import { active, itemOf } from './siteItems';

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
  return asked.reply<Infer<typeof siteAdListSchema>>({
    items: page(rows, 1, asked.number(size)).rows.map((item) => sendItem(asked, item)),
  });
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
  return asked.reply<Infer<typeof siteAdListSchema>>({ items: shown.map((item) => sendItem(asked, item)) });
}

function showroom(person: Person, category: number, sub: number) {
  const { place } = person;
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
    building: line('building', String(person.uid % 100)),
    street: line('street', String(200 + (person.uid % 100) * 5)),
  };
}

export const siteLists = new Hono<Env>()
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
    return asked.reply<Infer<typeof siteAdListSchema>>({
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
    return asked.reply<Infer<typeof showroomList>>({
      items: found.map((person) => showroom(person, category, sub)),
    });
  });
