import { Hono } from 'hono';
import type { SiteAdResponse } from '@/services/records/siteAds';
import type { Item } from '../data/item';
import { places } from '../data/places';
import { type Asked, type Env, Refusal } from '../request';
import { sendItemDetail } from '../sendItemDetail';
import { sendItem } from '../sends';
import { active, itemOf } from './siteItems';

const related = (asked: Asked, item: Item) =>
  active(asked)
    .filter((one) => one.id !== item.id && one.category_id === item.category_id)
    .sort(
      (one, other) =>
        Number(other.subcategory_id === item.subcategory_id) - Number(one.subcategory_id === item.subcategory_id),
    )
    .slice(0, 6)
    .map((one) => sendItem(asked, one));

/** Ads that wait for their payment are shown to whoever asks for such, and drafts have a call of their own. */
function classified(asked: Asked) {
  const item = itemOf(asked, 'id', ['classified']);
  if (item.hidden.shelf === 'draft' && !asked.number('unpublished'))
    throw new Refusal(404, 'This ad is not published yet.');
  return item;
}

function jobDetail(asked: Asked, type: Item['type']) {
  const item = itemOf(asked, 'entity_id', [type]);
  return asked.reply<SiteAdResponse>({ item: sendItemDetail(asked, item), related: related(asked, item) });
}

/** Two zones whose addresses the map service does not know: it says so for one, and says nothing for the other. */
const REFUSED_ZONE = 57;
const SILENT_ZONE = 91;

/** Building 12 in street 340 lies a little beside the middle of its district. */
const within = (middle: number, ...numbers: string[]) =>
  Number(numbers.reduce((at, text) => at + ((Number.parseInt(text, 10) || 0) % 100) / 50_000, middle).toFixed(5));

function addressFind(asked: Asked) {
  const place = places.find(({ area }) => area[0] === asked.number('location_tid'));
  const zone = Number(/\d+/.exec(asked.text('zone'))?.[0] ?? place?.zone);
  if (!place || zone === REFUSED_ZONE)
    return asked.reply({ status: false, message: 'This address was not found on the map.' });
  if (zone === SILENT_ZONE) return asked.reply({ status: true });
  const [street, building] = [asked.text('street'), asked.text('building')];
  return asked.reply({ status: true, long: within(place.lon, street), lat: String(within(place.lat, building)) });
}

/** One ad of the main site, with all that can be done from its page. */
export const siteDetails = new Hono<Env>()
  .post('/detail-ads', (c) => {
    const item = classified(c.var.asked);
    return c.var.asked.reply<SiteAdResponse>({
      item: sendItemDetail(c.var.asked, item),
      related_ads: related(c.var.asked, item),
    });
  })
  .post('/detail-drafts', (c) => {
    const item = itemOf(c.var.asked, 'id', ['classified', 'job', 'jobseeker']);
    return c.var.asked.reply<SiteAdResponse>({
      item: { ...sendItemDetail(c.var.asked, item), type: item.type, draft_id: item.id },
    });
  })
  .post('/detail-job', (c) => jobDetail(c.var.asked, 'job'))
  .post('/detail-jobseeker', (c) => jobDetail(c.var.asked, 'jobseeker'))
  .post('/report', (c) => {
    c.var.asked.needed('entity_id');
    return c.var.asked.reply({ status: true, message: 'Thank you. We will look at this ad.' });
  })
  .post('/report-user', (c) => {
    c.var.asked.needed('user_id');
    return c.var.asked.reply({ status: true, message: 'Thank you. We will look at what this seller does.' });
  })
  .post('/block-user', (c) => {
    c.var.asked.needed('user_id');
    return c.var.asked.reply({ status: true, message: 'You will see no more ads of this seller.' });
  })
  .get('/address-find', (c) => addressFind(c.var.asked));
