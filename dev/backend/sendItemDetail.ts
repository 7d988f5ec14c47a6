import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import { jobRoles, subCategories, topCategories } from './data/categories';
import type { Fact, Item } from './data/item';
import { jobChoicesOf, seekerChoicesOf } from './data/jobChoices';
import type { Person } from './data/people';
import type { Asked } from './request';
import { joined, sendItem } from './sends';
import { Address, type OptionRow, Words, words } from './words';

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

/** One of the rows, always the same for the same ad. */
const pickFor = <Row>({ id }: Item, rows: readonly Row[], turn = 0) =>
  rows[(Math.floor(id / 13) + turn) % rows.length]!;
const choiceFor = (item: Item, rows: readonly OptionRow[], turn = 0) => words(pickFor(item, rows, turn));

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
  Storage: new Words('Storage', 'السعة'),
  Year: new Words('Year', 'السنة'),
  Kilometres: new Words('Kilometres', 'الكيلومترات'),
  Condition: new Words('Condition', 'الحالة'),
  Delivery: new Words('Delivery', 'التوصيل'),
  'Service Area': new Words('Service Area', 'منطقة الخدمة'),
};

const conditions: readonly OptionRow[] = [
  [1, 'Like new', 'كالجديد'],
  [2, 'Good', 'جيد'],
  [3, 'Used', 'مستعمل'],
];
const delivery: readonly OptionRow[] = [
  [1, 'Pick up only', 'الاستلام فقط'],
  [2, 'Can be delivered', 'يمكن التوصيل'],
];
const everywhere = new Words('All of Qatar', 'كل قطر');
const comforts: readonly OptionRow[] = [
  [1, 'Leather seats', 'مقاعد جلد'],
  [2, 'New tyres', 'إطارات جديدة'],
  [3, 'Air conditioning', 'مكيف'],
  [4, 'Tow bar', 'قضيب جر'],
  [5, 'Spare key', 'مفتاح احتياطي'],
  [6, 'Cover', 'غطاء'],
  [7, 'Radio', 'راديو'],
];

/** What the seller has filled in beside the text; of the first day's vehicles some of it stands in the title. */
function factsOf(item: Item): Fact[] {
  const fact = (label: string, field: string, value: Fact['value']): Fact => ({ label, field, value });
  const { facts, brandNew, form } = item.hidden;
  if (form) return facts;
  if (item.category_id === ids.Services) return [fact('Service Area', 'service_area', everywhere)];
  const condition = brandNew ? new Words('New', 'جديد') : choiceFor(item, conditions);
  const sale = [fact('Condition', 'condition', condition), fact('Delivery', 'delivery', choiceFor(item, delivery, 1))];
  if (item.category_id !== ids.Vehicles || facts.length) return [...facts, ...sale];
  const [year] = /\b(19|20)\d\d\b/.exec(item.title) ?? [];
  const [, kilometres] = /([\d,]+) km/.exec(`${item.title} ${item.hidden.body}`) ?? [];
  return [
    ...(year ? [fact('Year', 'year', year)] : []),
    ...(kilometres ? [fact('Kilometres', 'kilometres', kilometres.replace(',', ''))] : []),
    ...sale,
    ...comforts.slice(0, 3 + (item.id % 5)).map((comfort) => fact('Car Features', 'Car_Features', words(comfort))),
  ];
}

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
    details: factsOf(item).map((fact, index) => ({ id: index + 1, ...fact, label: labels[fact.label] ?? fact.label })),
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

const skills =
  '<ul><li>Two years or more in the same role</li><li>Good English, Arabic is a plus</li><li>Residence permit that can be transferred</li></ul>';
/** Some employers take applications by mail, some on a page of their own, some both ways, some only here. */
const waysToApply = ['mail', 'page', 'both', 'here'] as const;

function sendJob(asked: Asked, item: Item) {
  const employer = sellerOf(asked, item);
  const { place } = item.hidden;
  const way = pickFor(item, waysToApply);
  const page = way === 'page' || way === 'both' ? new Address(`/web/careers/${item.id}`) : '';
  return {
    ...commonOf(asked, item),
    ...workOf(item),
    ...jobChoicesOf(item),
    user: sendPoster(asked, employer),
    desired_skills: typed(item, 'desired_skills', skills),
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
    ...commonOf(asked, item),
    ...workOf(item),
    ...seekerChoicesOf(item),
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
