import { type Address, type OptionRow, Words } from '../words';
import type { Calendar } from './cars';
import { jobRoles } from './categories';
import type { Dice } from './dice';
import { address, Gallery } from './gallery';
import { type Label, labels } from './labels';
import type { Person } from './people';
import { type Place, places } from './places';
import { classifieds, devices, items, otherVehicles, services, type ThingRow } from './things';

/** An ad of the main site. What a list leaves out (`body` and the like) stands in `more`. */
export interface Item {
  id: number;
  category_id: number;
  subcategory_id: number;
  user_id: number;
  type: 'classified' | 'job' | 'jobseeker';
  title: string;
  price: number | '';
  price_measure: string;
  price_visibility: string | Words;
  cover_picture: Address | '';
  pictures: Address[];
  image_count: number;
  location: Words;
  poster: string;
  publishDate: string;
  labels: Label[];
  /** Kept here, told by `isFeatured`, `isSold` and the like, never sent. */
  hidden: {
    featured: boolean;
    promoted: boolean;
    sold: boolean;
    brandNew: boolean;
    facts: Fact[];
    body: string;
    place: Place;
    choices: Record<string, number | string>;
  };
  [more: string]: unknown;
}

export interface Fact {
  label: string;
  field: string;
  value: string | number | Words;
}

const onRequest = new Words('Price on request', 'السعر عند الطلب');
const locationOf = (place: Place) =>
  new Words(`${place.area[1]}, ${place.city[1]}`, `${place.area[2]}، ${place.city[2]}`);

/** Arabic letters tell the language that a seller wrote in. */
export const isArabic = (text: string) => /[\u0600-\u06FF]/.test(text);

interface Draft {
  category: number;
  sub: number;
  title: string;
  body: string;
  price: number | '';
  picture: string;
  pictures: number;
  facts?: Fact[];
  choices?: Record<string, number | string>;
}

class Writer {
  private nextId = 900101;
  private readonly gallery: Gallery;

  constructor(
    private readonly people: readonly Person[],
    private readonly calendar: Calendar,
    private readonly dice: Dice,
  ) {
    this.gallery = new Gallery(dice);
  }

  write(draft: Draft): Item {
    const { dice } = this;
    const id = this.nextId;
    this.nextId += 13;
    const arabic = isArabic(draft.title);
    const seller = dice.pick(this.people.filter((person) => !person.company && person.arabic === arabic));
    const place = dice.pick(places);
    const promoted = dice.chance(0.25);
    const featured = !promoted && dice.chance(0.25);
    const sells = draft.category === 7213 || draft.category === 100566 || draft.category === 7236;
    const sold = sells && dice.chance(0.06);
    const brandNew = sells && /new, sealed|جديد بالكرتون/i.test(`${draft.title} ${draft.body}`);
    const pictures = this.gallery.thing(draft.picture, draft.pictures).map(address);
    return {
      id,
      category_id: draft.category,
      subcategory_id: draft.sub,
      user_id: seller.uid,
      type: 'classified',
      title: draft.title,
      price: draft.price,
      price_measure: 'QAR',
      price_visibility: draft.price === 0 ? onRequest : '',
      cover_picture: pictures[0] ?? '',
      pictures,
      image_count: pictures.length,
      location: locationOf(place),
      poster: seller.name,
      publishDate: this.calendar.ago(Math.floor(dice.next() ** 1.6 * 40), dice),
      labels: [
        ...(sold ? [labels.sold] : []),
        ...(promoted ? [labels.promoted] : []),
        ...(featured ? [labels.featured] : []),
        ...(brandNew ? [labels.isNew] : []),
        ...(sells && !sold && dice.chance(0.1) ? [labels.reduced] : []),
      ],
      hidden: {
        featured,
        promoted,
        sold,
        brandNew,
        facts: draft.facts ?? [],
        body: draft.body,
        place,
        choices: draft.choices ?? {},
      },
    };
  }
}

const rowsOf = (category: number, rows: readonly ThingRow[]): Draft[] =>
  rows.map(([sub, title, body, price, picture], index) => ({
    category,
    sub,
    title,
    body,
    price,
    picture,
    pictures: 1 + ((index * 7) % 3),
  }));

const deviceRemarks = {
  en: ['like new', 'no scratches', 'box and charger', 'one owner', 'new, sealed', 'battery 91%'],
  ar: ['نظيف جداً', 'مع العلبة والشاحن', 'بدون خدوش', 'جديد بالكرتون'],
};
const deviceBodies = {
  en: [
    'Always in a case with a screen protector. Receipt from Doha, you can test it before you pay.',
    'Upgraded to the new one. Wiped and ready, any network.',
    'Meet at City Center or Mall of Qatar in the evening.',
  ],
  ar: ['الجهاز دائماً مع كفر وحماية شاشة، الفحص قبل الدفع.', 'السبب الترقية لجهاز جديد، الاستلام في السد.'],
};

function deviceDrafts(dice: Dice): Draft[] {
  return devices.flatMap((device, index) =>
    Array.from({ length: index < 10 ? 4 : 2 }, () => {
      const language = dice.chance(0.25) ? 'ar' : 'en';
      const storage = device.storage.length > 0 ? dice.pick(device.storage) : 0;
      const remark = dice.pick(deviceRemarks[language]);
      const fresh = /sealed|بالكرتون/.test(remark);
      const price =
        device.price *
        (storage === device.storage[0] || storage === 0 ? 1 : 1.14) *
        (fresh ? 1.25 : 0.9 + dice.next() * 0.15);
      const size = storage ? ` ${storage} GB` : '';
      return {
        category: 7236,
        sub: device.sub,
        title: language === 'ar' ? `${device.model}${size} ${remark}` : `${device.model}${size}, ${remark}`,
        body: dice.pick(deviceBodies[language]),
        price: Math.round(price / 10) * 10,
        picture: device.picture,
        pictures: dice.whole(2, 3),
        facts: [
          { label: 'Make', field: 'device_make', value: device.make },
          { label: 'Model', field: 'device_model', value: device.model },
          ...(storage ? [{ label: 'Storage', field: 'storage', value: `${storage} GB` }] : []),
        ],
        choices: { device_make: deviceMakes.indexOf(device.make) + 1, device_make_model: devices.indexOf(device) + 1 },
      };
    }),
  );
}

export const deviceMakes = [...new Set(devices.map((device) => device.make))];

/** Choices of the two job categories. */
export const jobOptions = {
  employment_type: [
    [1, 'Full time', 'دوام كامل'],
    [2, 'Part time', 'دوام جزئي'],
    [3, 'Contract', 'عقد مؤقت'],
    [4, 'Internship', 'تدريب'],
  ],
  job_level: [
    [1, 'Entry level', 'مبتدئ'],
    [2, 'Experienced', 'ذو خبرة'],
    [3, 'Senior', 'خبير'],
    [4, 'Manager', 'مدير'],
  ],
  years_of_experience: [
    [1, 'Less than 1 year', 'أقل من سنة'],
    [2, '1 to 3 years', 'من 1 إلى 3 سنوات'],
    [3, '4 to 7 years', 'من 4 إلى 7 سنوات'],
    [4, '8 years and more', '8 سنوات فأكثر'],
  ],
  salary_range: [
    [1, 'Up to QAR 3,000', 'حتى 3,000 ر.ق'],
    [2, 'QAR 3,000 to 7,000', 'من 3,000 إلى 7,000 ر.ق'],
    [3, 'QAR 7,000 to 15,000', 'من 7,000 إلى 15,000 ر.ق'],
    [4, 'More than QAR 15,000', 'أكثر من 15,000 ر.ق'],
  ],
  gender: [
    [1, 'Male', 'ذكر'],
    [2, 'Female', 'أنثى'],
    [3, 'Any', 'الجميع'],
  ],
} as const satisfies Record<string, readonly OptionRow[]>;

const jobTexts = [
  'We are a growing team in Doha and look for someone who likes to keep promises. You work with experienced colleagues, get proper training and a clear plan for your first three months. Housing and transport allowance, yearly ticket and health insurance are part of the package. Please send your CV with a few lines about yourself.',
  'The position is free from next month. You know your trade, speak English well and ideally some Arabic. We offer a six-day week with fixed hours, a transferable visa and a bonus after the first year. Interviews take place in our office in Al Sadd.',
];
const seekerTexts = [
  'Based in Doha with a valid ID and ready to transfer. My last employer trusted me with the whole daily operation, and I am happy to share references. I learn new systems quickly, keep calm when it gets busy and arrive on time. Available within two weeks for full-time work, also in Lusail or Al Wakrah.',
  'I have worked in Qatar for several years and know the market, the people and the rules. Good English, basic Arabic and a driving licence. I am looking for a company where I can stay and grow, and I can start immediately.',
];

function jobs(writer: Writer, people: readonly Person[], dice: Dice): Item[] {
  const employers = people.filter((person) => person.company);
  return jobRoles.flatMap(([roleId, , , positions], index) =>
    positions.slice(0, index % 3 === 0 ? 1 : 2).map(([en, ar], at) => {
      const arabic = dice.chance(0.25);
      const employer = dice.pick(employers);
      const type = dice.pick(jobOptions.employment_type.slice(0, 3));
      const years = dice.pick(jobOptions.years_of_experience);
      const salary = dice.pick(jobOptions.salary_range);
      const level = dice.pick(jobOptions.job_level);
      const title = arabic ? `مطلوب ${ar}` : `${en}${dice.chance(0.3) ? ' - join now' : ''}`;
      const item = writer.write({
        category: 900000001,
        sub: roleId,
        title,
        body: dice.pick(jobTexts),
        price: '',
        picture: 'logo',
        pictures: 0,
        facts: [
          { label: 'Employment Type', field: 'employment_type', value: say(type) },
          { label: 'Years of Experience', field: 'years_of_experience', value: say(years) },
          { label: 'Salary Range', field: 'salary_range', value: say(salary) },
          { label: 'Job Level', field: 'job_level', value: say(level) },
        ],
        choices: {
          role: roleId,
          job_role_position: roleId * 10 + at + 1,
          emp_type: type[0],
          years: years[0],
          salary_range: salary[0],
          level: level[0],
        },
      });
      return {
        ...item,
        type: 'job' as const,
        user_id: employer.uid,
        poster: employer.name,
        position: new Words(en, ar),
        employment_type: say(type),
        company_logo: { url: employer.picture },
      };
    }),
  );
}

function seekers(writer: Writer, people: readonly Person[], dice: Dice): Item[] {
  const locals = people.filter((person) => !person.company);
  return jobRoles.map(([roleId, , , positions], index) => {
    const [en, ar] = dice.pick(positions);
    const person = locals[index % locals.length]!;
    const years = dice.pick(jobOptions.years_of_experience);
    const type = dice.pick(jobOptions.employment_type.slice(0, 2));
    const level = dice.pick(jobOptions.job_level);
    const item = writer.write({
      category: 900000002,
      sub: roleId,
      title: person.arabic ? `${ar} يبحث عن عمل` : `${en} looking for a new role`,
      body: dice.pick(seekerTexts),
      price: '',
      picture: 'face',
      pictures: 0,
      facts: [
        { label: 'Employment Type', field: 'employment_type', value: say(type) },
        { label: 'Years of Experience', field: 'years_of_experience', value: say(years) },
        { label: 'Job Level', field: 'job_level', value: say(level) },
      ],
      choices: {
        role: roleId,
        job_role_position: roleId * 10 + 1,
        emp_type: type[0],
        years: years[0],
        level: level[0],
      },
    });
    return {
      ...item,
      type: 'jobseeker' as const,
      user_id: person.uid,
      poster: person.name,
      username: person.name,
      position: new Words(en, ar),
      years_of_experience: say(years),
      employment_type: say(type),
      jobseeker_photo: { url: person.picture },
    };
  });
}

const say = (row: OptionRow) => new Words(row[1], row[2]);

export function makeItems(people: readonly Person[], calendar: Calendar, dice: Dice): Item[] {
  const writer = new Writer(people, calendar, dice);
  return [
    ...[
      ...rowsOf(100556, otherVehicles),
      ...deviceDrafts(dice),
      ...rowsOf(7213, classifieds),
      ...rowsOf(100566, items),
      ...rowsOf(100576, services),
    ].map((draft) => writer.write(draft)),
    ...jobs(writer, people, dice),
    ...seekers(writer, people, dice),
  ];
}
