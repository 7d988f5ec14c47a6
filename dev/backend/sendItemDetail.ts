import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import { jobRoles, subCategories, topCategories } from './data/categories';
import { type Item, isArabic } from './data/item';
import { jobChoicesOf, seekerChoicesOf } from './data/jobChoices';
import { joined, type Person } from './data/people';
import type { Asked } from './request';
import { sendItem } from './sends';
import { Address, Words } from './words';

const HOURS_AHEAD = 3;

/** "2026-01-05 10:00:00": the main site writes the time of its own country, and no zone. */
const siteTime = (date: string) =>
  new Date(Date.parse(date) + HOURS_AHEAD * 60 * 60 * 1000).toISOString().slice(0, 19).replace('T', ' ');

const names = new Map(
  [...topCategories, ...Object.values(subCategories).flat(), ...jobRoles].map(([id, en, ar]) => [
    id,
    new Words(en, ar),
  ]),
);

/** What the ad's form sent, or else what such an ad usually says. */
const typed = <Usual>({ hidden: { form } }: Item, field: string, usual: Usual) =>
  form ? (form[field]?.[0] ?? '') : usual;

const line = (field: string, value: Words | string) => ({ id: Number(value) || undefined, field, value });

const sendPoster = (asked: Asked, person: Person) => ({
  uid: person.uid,
  name: person.name,
  phone: person.phone,
  mail: person.mail,
  created: joined(asked.market, person),
  picture: person.picture,
  subscription: person.hires || person.company ? 1 : 0,
  subscription_type: person.hires ? 'job' : person.company ? 'classified' : '',
});

const labels: Record<string, Words> = {
  Make: new Words('Make', 'الماركة'),
  Model: new Words('Model', 'الطراز'),
  Trim: new Words('Trim', 'الفئة'),
  Storage: new Words('Storage', 'السعة'),
  Year: new Words('Year', 'السنة'),
  Kilometres: new Words('Kilometres', 'الكيلومترات'),
  Condition: new Words('Condition', 'الحالة'),
  Delivery: new Words('Delivery', 'التوصيل'),
  'Service Area': new Words('Service Area', 'منطقة الخدمة'),
};

const paragraphs = (text: string) => `<p>${text.replaceAll(/(?<=\.) (?=\S+ \S+ \S+ \S+)/g, '</p><p>')}</p>`;

const adTypes: Record<string, Words> = {
  advert: new Words('Offered', 'معروض'),
  wanted: new Words('Wanted', 'مطلوب'),
};

/** What a seller has typed keeps its lines. */
const bodyOf = ({ hidden: { body, form } }: Item) => {
  if (!body || body.startsWith('<')) return body;
  return form ? `<p>${body.replaceAll('\n', '</p><p>')}</p>` : paragraphs(body);
};

/** What the pages of all ads have in common. */
function commonOf(asked: Asked, item: Item) {
  const { place, sold } = item.hidden;
  return {
    ...sendItem(asked, item),
    pictures: item.pictures.map((url, index) => ({ id: index + 1, url })),
    category: names.get(item.category_id),
    subcategory: names.get(item.subcategory_id),
    is_sold: sold,
    url: new Address(`/web/ads/${item.id}`),
    updated_time: siteTime(item.publishDate),
    map_location: `POINT (${place.lon} ${place.lat})`,
    location_id: place.area[0],
    zones: line('zones', typed(item, 'zones', String(place.zone))),
    building: line('building', typed(item, 'building', String(10 + (item.id % 90)))),
    street: line('street', typed(item, 'street', String(200 + (item.id % 700)))),
  };
}

const sellerOf = ({ market }: Asked, item: Item) => market.people.find((person) => person.uid === item.user_id)!;

function sendClassified(asked: Asked, item: Item) {
  const seller = sellerOf(asked, item);
  return {
    ...commonOf(asked, item),
    details: item.hidden.facts.map((fact, index) => ({
      id: index + 1,
      ...fact,
      label: labels[fact.label] ?? fact.label,
    })),
    body: bodyOf(item),
    phone: typed(item, 'phone', seller.phone),
    email_address: typed(item, 'email', seller.mail),
    posert_name: seller.name,
    category_list: [{ id: item.subcategory_id, name: names.get(item.subcategory_id) }],
    price_type: typed(item, 'price_type', item.category_id === ids.Services ? '1' : ''),
    ad_type: adTypes[typed(item, 'field_cl_type', 'advert')],
    poster: sendPoster(asked, seller),
  };
}

const workOf = (item: Item) => ({ content: bodyOf(item), pay_to_publish: 0 as const });

const skills = {
  en: '<ul><li>Good English and Arabic</li><li>Friendly with customers and colleagues</li><li>Residence permit that can be transferred</li></ul>',
  ar: '<ul><li>إجادة العربية والإنجليزية</li><li>حسن التعامل مع العملاء والزملاء</li><li>إقامة قابلة للنقل</li></ul>',
};
/** Some employers take applications by mail, some on a page of their own, some both ways, some only here. */
const waysToApply = ['mail', 'page', 'both', 'here'] as const;

function sendJob(asked: Asked, item: Item) {
  const employer = sellerOf(asked, item);
  const { place } = item.hidden;
  const way = waysToApply[Math.floor(item.id / 13) % waysToApply.length]!;
  const page = way === 'page' || way === 'both' ? new Address(`/web/careers/${item.id}`) : '';
  return {
    ...commonOf(asked, item),
    ...workOf(item),
    ...jobChoicesOf(item),
    user: sendPoster(asked, employer),
    desired_skills: typed(item, 'desired_skills', skills[isArabic(item.title) ? 'ar' : 'en']),
    company_name: typed(item, 'company_name', employer.name),
    employer_map_location: `POINT (${place.lon} ${place.lat})`,
    email_address: typed(item, 'email_address', way === 'mail' || way === 'both' ? employer.mail : ''),
    application_url: typed(item, 'application_url', page),
    company_url: typed(item, 'company_url', undefined),
  };
}

function sendSeeker(asked: Asked, item: Item) {
  const person = sellerOf(asked, item);
  return {
    ...seekerChoicesOf(item),
    // After the choices: the position is a man's or a woman's title here.
    ...commonOf(asked, item),
    ...workOf(item),
    poster: sendPoster(asked, person),
    posert_name: person.name,
    phone: typed(item, 'phone', person.phone),
    email_address: typed(item, 'email', person.mail),
    cv: new Address(`/web/cv/${item.id}/curriculum-vitae.pdf`),
  };
}

const senders = { classified: sendClassified, job: sendJob, jobseeker: sendSeeker };

/** An ad of the main site as its own page gets it. */
export const sendItemDetail = (asked: Asked, item: Item) => senders[item.type](asked, item);
