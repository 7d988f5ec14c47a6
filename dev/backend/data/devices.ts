import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { DetailRow, ImpliedDetails } from './detailRows';
import { type Phrase, pickPhrase } from './phrases';
import type { SeededRandom } from './seededRandom';
import type { Draft } from './siteAd';

/** The price is that of a used device in good condition with the smallest storage, in QAR. */
type DeviceRow = readonly [
  make: string,
  model: string,
  sub: number,
  price: number,
  picture: string,
  ...storageGb: number[],
];

const deviceRows: readonly DeviceRow[] = [
  ['Apple', 'iPhone 16 Pro Max', 7272, 3900, 'phone', 256, 512],
  ['Apple', 'iPhone 15 Pro', 7272, 2750, 'phone', 128, 256],
  ['Apple', 'iPhone 14', 7272, 1750, 'phone', 128, 256],
  ['Apple', 'iPhone 13', 7272, 1300, 'phone', 128],
  ['Samsung', 'Galaxy S25 Ultra', 7272, 3300, 'phone', 256, 512],
  ['Samsung', 'Galaxy S23', 7272, 1450, 'phone', 128, 256],
  ['Samsung', 'Galaxy Z Flip6', 7272, 2300, 'phone', 256],
  ['Google', 'Pixel 9', 7272, 2100, 'phone', 128, 256],
  ['Huawei', 'Pura 70', 7272, 1900, 'phone', 256],
  ['Xiaomi', 'Redmi Note 14', 7272, 620, 'phone', 256],
  ['Apple', 'iPad Air 11"', 7273, 1850, 'tablet', 128, 256],
  ['Apple', 'iPad mini', 7273, 1400, 'tablet', 64, 256],
  ['Samsung', 'Galaxy Tab S9', 7273, 1700, 'tablet', 128],
  ['Apple', 'Watch Series 10', 7275, 1250, 'smartwatch'],
  ['Samsung', 'Galaxy Watch7', 7275, 680, 'smartwatch'],
  ['Apple', 'AirPods Pro 2', 7274, 590, 'earbuds'],
  ['Anker', 'AA batteries with charger', 7274, 110, 'battery'],
];
export const devices = deviceRows.map(([make, model, sub, price, picture, ...storageSizes]) => ({
  make,
  model,
  sub,
  price,
  picture,
  storageSizes,
}));
type Device = (typeof devices)[number];

export const deviceMakes = [...new Set(devices.map((device) => device.make))];

const PHONES = 7272;
const ACCESSORIES = 7274;

type DeviceFacts = Device & Pick<ImpliedDetails, 'condition'>;
type DevicePhrase = Phrase<DeviceFacts> & Pick<ImpliedDetails, 'condition' | 'delivery' | 'districtName'>;

const titleEndings: readonly DevicePhrase[] = [
  { en: 'like new', ar: 'نظيف جداً', condition: 'likeNew' },
  { ar: 'مع العلبة والشاحن' },
  { en: 'no scratches', ar: 'بدون خدوش', condition: 'likeNew' },
  { en: 'box and charger' },
  { en: 'one owner' },
  { en: 'new, sealed', ar: 'جديد بالكرتون', condition: 'new' },
  { en: 'battery {b}%' },
];

const isSealed = ({ condition }: DeviceFacts) => condition === 'new';
const isUsedDevice = (device: DeviceFacts) => !isSealed(device) && device.sub !== ACCESSORIES;
const descriptions: readonly DevicePhrase[] = [
  {
    en: 'A gift that was never opened. The receipt and a year of warranty go with it.',
    ar: 'هدية لم تفتح، مع الفاتورة وضمان سنة.',
    fits: isSealed,
  },
  {
    en: 'Always in a case with a screen protector. You can test it before you pay.',
    ar: 'الجهاز دائماً مع كفر وحماية شاشة، الفحص قبل الدفع.',
    fits: isUsedDevice,
  },
  { en: 'Upgraded to the new one. Wiped and ready for you.', fits: isUsedDevice },
  {
    ar: 'سبب البيع الترقية لجهاز جديد، الاستلام في السد.',
    fits: isUsedDevice,
    delivery: 'pickUp',
    districtName: 'Al Sadd',
  },
  {
    en: 'Meet at City Center or Mall of Qatar in the evening.',
    fits: (device) => !isSealed(device),
    delivery: 'pickUp',
  },
  {
    ar: 'استعمال خفيف، الاستلام في السد.',
    fits: (device) => !isSealed(device) && device.sub === ACCESSORIES,
    delivery: 'pickUp',
    districtName: 'Al Sadd',
  },
];

/** Detail rows for make and model, if they are known. Their ids are their positions in the lists, counted from 1. */
export function getDeviceDetailRows(makeId = 0, modelId = 0): DetailRow[] {
  const makeName = deviceMakes[makeId - 1];
  const modelName = devices[modelId - 1]?.model;
  return [
    ...(makeName ? [{ id: makeId, label: 'Make', field: 'device_make', value: makeName }] : []),
    ...(modelName ? [{ id: modelId, label: 'Model', field: 'device_model', value: modelName }] : []),
  ];
}

function createDraft(device: Device, dice: SeededRandom): Draft {
  const language = dice.chance(0.15) ? 'ar' : 'en';
  const storage = device.storageSizes.length > 0 ? dice.pick(device.storageSizes) : undefined;
  const ending = pickPhrase(titleEndings, language, device, dice);
  const facts = { ...device, condition: ending.condition };
  const [smallestStorage] = device.storageSizes;
  const storageFactor = storage === smallestStorage ? 1 : 1.14;
  const conditionFactor = isSealed(facts) ? 1.25 : 0.9 + dice.next() * 0.15;
  const price = device.price * storageFactor * conditionFactor;
  // The better the battery, the higher the price.
  const titleEnding = ending[language]?.replace('{b}', String(Math.round(conditionFactor * 90)));
  const description = pickPhrase(descriptions, language, facts, dice);
  return {
    category: CATEGORIES_IDS.MobileDevices,
    sub: device.sub,
    title: `${device.model}${storage ? ` ${storage} GB` : ''}${language === 'ar' ? '' : ','} ${titleEnding}`,
    body: description[language]!,
    price: Math.round(price / 10) * 10,
    picture: device.picture,
    pictures: dice.integer(2, 3),
    implied: {
      condition: ending.condition,
      delivery: description.delivery,
      districtName: description.districtName,
      more: [
        ...getDeviceDetailRows(deviceMakes.indexOf(device.make) + 1, devices.indexOf(device) + 1),
        ...(storage ? [{ label: 'Storage', field: 'storage', value: `${storage} GB` }] : []),
      ],
    },
  };
}

/** Four ads for each phone, and two for each other device. */
export const createDeviceDrafts = (dice: SeededRandom): Draft[] =>
  devices.flatMap((device) => Array.from({ length: device.sub === PHONES ? 4 : 2 }, () => createDraft(device, dice)));
