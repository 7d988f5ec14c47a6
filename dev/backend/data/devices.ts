import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { Language } from '../localization';
import type { DetailRow, ImpliedDetails } from './detailRows';
import type { SeededRandom } from './seededRandom';
import type { Draft } from './siteAd';

export interface Device {
  make: string;
  model: string;
  sub: number;
  /** Price of a used device in good condition, in QAR. */
  price: number;
  storage: readonly number[];
  picture: string;
}

export const devices: readonly Device[] = [
  { make: 'Apple', model: 'iPhone 16 Pro Max', sub: 7272, price: 3900, storage: [256, 512], picture: 'phone' },
  { make: 'Apple', model: 'iPhone 15 Pro', sub: 7272, price: 2750, storage: [128, 256], picture: 'phone' },
  { make: 'Apple', model: 'iPhone 14', sub: 7272, price: 1750, storage: [128, 256], picture: 'phone' },
  { make: 'Apple', model: 'iPhone 13', sub: 7272, price: 1300, storage: [128], picture: 'phone' },
  { make: 'Samsung', model: 'Galaxy S25 Ultra', sub: 7272, price: 3300, storage: [256, 512], picture: 'phone' },
  { make: 'Samsung', model: 'Galaxy S23', sub: 7272, price: 1450, storage: [128, 256], picture: 'phone' },
  { make: 'Samsung', model: 'Galaxy Z Flip6', sub: 7272, price: 2300, storage: [256], picture: 'phone' },
  { make: 'Google', model: 'Pixel 9', sub: 7272, price: 2100, storage: [128, 256], picture: 'phone' },
  { make: 'Huawei', model: 'Pura 70', sub: 7272, price: 1900, storage: [256], picture: 'phone' },
  { make: 'Xiaomi', model: 'Redmi Note 14', sub: 7272, price: 620, storage: [256], picture: 'phone' },
  { make: 'Apple', model: 'iPad Air 11"', sub: 7273, price: 1850, storage: [128, 256], picture: 'tablet' },
  { make: 'Apple', model: 'iPad mini', sub: 7273, price: 1400, storage: [64, 256], picture: 'tablet' },
  { make: 'Samsung', model: 'Galaxy Tab S9', sub: 7273, price: 1700, storage: [128], picture: 'tablet' },
  { make: 'Apple', model: 'Watch Series 10', sub: 7275, price: 1250, storage: [], picture: 'smartwatch' },
  { make: 'Samsung', model: 'Galaxy Watch7', sub: 7275, price: 680, storage: [], picture: 'smartwatch' },
  { make: 'Apple', model: 'AirPods Pro 2', sub: 7274, price: 590, storage: [], picture: 'earbuds' },
  { make: 'Anker', model: 'Power bank 20,000 mAh', sub: 7274, price: 110, storage: [], picture: 'battery' },
];

export const deviceMakes = [...new Set(devices.map((device) => device.make))];

/** Phrases for the end of the title, with the condition that each one implies. */
const TITLE_ENDINGS: Record<Language, readonly (readonly [words: string, condition?: ImpliedDetails['condition']])[]> =
  {
    en: [
      ['like new', 'likeNew'],
      ['no scratches', 'likeNew'],
      ['box and charger'],
      ['one owner'],
      ['new, sealed', 'new'],
      ['battery 91%'],
    ],
    ar: [['نظيف جداً', 'likeNew'], ['مع العلبة والشاحن'], ['بدون خدوش', 'likeNew'], ['جديد بالكرتون', 'new']],
  };

type Description = readonly [text: string, told?: ImpliedDetails];
const MEET_AT_MALL: Description = ['Meet at City Center or Mall of Qatar in the evening.', { delivery: 'pickUp' }];
const PICK_UP_IN_AL_SADD: ImpliedDetails = { delivery: 'pickUp', place: 'Al Sadd' };
const descriptions = {
  sealed: {
    en: [['A gift that was never opened. The receipt and a year of warranty go with it.']],
    ar: [['هدية لم تفتح، مع الفاتورة وضمان سنة.']],
  },
  used: {
    en: [
      ['Always in a case with a screen protector. You can test it before you pay.'],
      ['Upgraded to the new one. Wiped and ready for you.'],
      MEET_AT_MALL,
    ],
    ar: [
      ['الجهاز دائماً مع كفر وحماية شاشة، الفحص قبل الدفع.'],
      ['سبب البيع الترقية لجهاز جديد، الاستلام في السد.', PICK_UP_IN_AL_SADD],
    ],
  },
  accessory: { en: [MEET_AT_MALL], ar: [['استعمال خفيف، الاستلام في السد.', PICK_UP_IN_AL_SADD]] },
} satisfies Record<string, Record<Language, readonly Description[]>>;
const ACCESSORIES = 7274;

/** Detail rows for make and model. Both ids start at 1; 0 stands for none. */
export function getDeviceDetailRows(make = 0, model = 0): DetailRow[] {
  const makeName = deviceMakes[make - 1];
  const modelName = devices[model - 1]?.model;
  return [
    ...(makeName ? [{ id: make, label: 'Make', field: 'device_make', value: makeName }] : []),
    ...(modelName ? [{ id: model, label: 'Model', field: 'device_model', value: modelName }] : []),
  ];
}

function createDraft(device: Device, dice: SeededRandom): Draft {
  const language = dice.chance(0.15) ? 'ar' : 'en';
  const storage = device.storage.length > 0 ? dice.pick(device.storage) : 0;
  const [titleEnding, condition] = dice.pick(TITLE_ENDINGS[language]);
  const isSealed = condition === 'new';
  const price =
    device.price *
    (storage === device.storage[0] || storage === 0 ? 1 : 1.14) *
    (isSealed ? 1.25 : 0.9 + dice.next() * 0.15);
  const storageText = storage ? ` ${storage} GB` : '';
  const descriptionKind = isSealed ? 'sealed' : device.sub === ACCESSORIES ? 'accessory' : 'used';
  const [body, implied]: Description = dice.pick(descriptions[descriptionKind][language]);
  const device_make = deviceMakes.indexOf(device.make) + 1;
  const device_make_model = devices.indexOf(device) + 1;
  return {
    category: CATEGORIES_IDS.MobileDevices,
    sub: device.sub,
    title: `${device.model}${storageText}${language === 'ar' ? '' : ','} ${titleEnding}`,
    body,
    price: Math.round(price / 10) * 10,
    picture: device.picture,
    pictures: dice.whole(2, 3),
    told: {
      ...implied,
      condition,
      more: [
        ...getDeviceDetailRows(device_make, device_make_model),
        ...(storage ? [{ label: 'Storage', field: 'storage', value: `${storage} GB` }] : []),
      ],
    },
    choices: { device_make, device_make_model },
  };
}

export const createDeviceDrafts = (dice: SeededRandom): Draft[] =>
  devices.flatMap((device, index) => Array.from({ length: index < 10 ? 4 : 2 }, () => createDraft(device, dice)));
