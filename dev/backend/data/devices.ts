import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { Language } from '../words';
import type { Dice } from './dice';
import type { Draft } from './item';
import type { Fact, Told } from './itemFacts';

export interface Device {
  make: string;
  model: string;
  sub: number;
  /** QAR in good used condition. */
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

/** What titles end with, and what that says of the device. */
const remarks: Record<Language, readonly (readonly [words: string, condition?: Told['condition']])[]> = {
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

type Body = readonly [text: string, told?: Told];
const atMall: Body = ['Meet at City Center or Mall of Qatar in the evening.', { delivery: 'pickUp' }];
const inAlSadd: Told = { delivery: 'pickUp', place: 'Al Sadd' };
const bodies = {
  sealed: {
    en: [['A gift that was never opened. The receipt and a year of warranty go with it.']],
    ar: [['هدية لم تفتح، مع الفاتورة وضمان سنة.']],
  },
  /** Of what has a screen and keeps what its owner did. */
  used: {
    en: [
      ['Always in a case with a screen protector. You can test it before you pay.'],
      ['Upgraded to the new one. Wiped and ready for you.'],
      atMall,
    ],
    ar: [
      ['الجهاز دائماً مع كفر وحماية شاشة، الفحص قبل الدفع.'],
      ['سبب البيع الترقية لجهاز جديد، الاستلام في السد.', inAlSadd],
    ],
  },
  accessory: { en: [atMall], ar: [['استعمال خفيف، الاستلام في السد.', inAlSadd]] },
} satisfies Record<string, Record<Language, readonly Body[]>>;
const ACCESSORIES = 7274;

/** What a device is, by the numbers of its make and its model. */
export function deviceFacts(make = 0, model = 0): Fact[] {
  const makeName = deviceMakes[make - 1];
  const modelName = devices[model - 1]?.model;
  return [
    ...(makeName ? [{ id: make, label: 'Make', field: 'device_make', value: makeName }] : []),
    ...(modelName ? [{ id: model, label: 'Model', field: 'device_model', value: modelName }] : []),
  ];
}

function draftOf(device: Device, dice: Dice): Draft {
  const language = dice.chance(0.15) ? 'ar' : 'en';
  const storage = device.storage.length > 0 ? dice.pick(device.storage) : 0;
  const [remark, condition] = dice.pick(remarks[language]);
  const isSealed = condition === 'new';
  const price =
    device.price *
    (storage === device.storage[0] || storage === 0 ? 1 : 1.14) *
    (isSealed ? 1.25 : 0.9 + dice.next() * 0.15);
  const size = storage ? ` ${storage} GB` : '';
  const kind = isSealed ? 'sealed' : device.sub === ACCESSORIES ? 'accessory' : 'used';
  const [body, told]: Body = dice.pick(bodies[kind][language]);
  const device_make = deviceMakes.indexOf(device.make) + 1;
  const device_make_model = devices.indexOf(device) + 1;
  return {
    category: CATEGORIES_IDS.MobileDevices,
    sub: device.sub,
    title: `${device.model}${size}${language === 'ar' ? '' : ','} ${remark}`,
    body,
    price: Math.round(price / 10) * 10,
    picture: device.picture,
    pictures: dice.whole(2, 3),
    told: {
      ...told,
      condition,
      more: [
        ...deviceFacts(device_make, device_make_model),
        ...(storage ? [{ label: 'Storage', field: 'storage', value: `${storage} GB` }] : []),
      ],
    },
    choices: { device_make, device_make_model },
  };
}

export const deviceDrafts = (dice: Dice): Draft[] =>
  devices.flatMap((device, index) => Array.from({ length: index < 10 ? 4 : 2 }, () => draftOf(device, dice)));
