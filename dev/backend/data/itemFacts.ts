import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import { Words } from '../words';
import type { Fact, Item } from './item';

const everywhere = new Words('All of Qatar', 'كل قطر');

/** By what the seller's words tell of it. */
const conditions: readonly (readonly [said: RegExp, condition: Words])[] = [
  [
    /like new|good as new|no scratches|no dents|hardly used|worn once|two runs|one long flight|sprayed twice|perfect/i,
    new Words('Like new', 'كالجديد'),
  ],
  [/نظيف جداً|ممتاز|بدون خدوش|خفيف جداً/, new Words('Like new', 'كالجديد')],
  [/years old|dents|small mark|stickers|new seat|seasons?|works every day|استعمال سنة/i, new Words('Used', 'مستعمل')],
  [/./, new Words('Good', 'جيد')],
];

const pickUp = new Words('Pick up only', 'الاستلام فقط');
const delivered = new Words('Can be delivered', 'يمكن التوصيل');
const deliveries: readonly (readonly [said: RegExp, delivery: Words])[] = [
  [/deliver|التوصيل/, delivered],
  [/pick up|meet at|to carry|take it apart|park in front|inspection|berth|الاستلام|المعاينة/i, pickUp],
];

const plates = 106566;
const phoneNumbers = 7256;
const animals = [7239, 7240];

const leather = new Words('Leather seats', 'مقاعد جلد');
const tyres = new Words('New tyres', 'إطارات جديدة');
const cooling = new Words('Air conditioning', 'مكيف');
const key = new Words('Spare key', 'مفتاح احتياطي');
const cover = new Words('Cover', 'غطاء');
const radio = new Words('Radio', 'راديو');
/** What may come with a vehicle of each sub-category: motorcycles, classic cars, trucks, boats, caravans. */
const comforts: Readonly<Record<number, readonly Words[]>> = {
  103001: [tyres, key, cover],
  103006: [leather, tyres, cooling, key, cover, radio],
  106646: [tyres, cooling, key, radio],
  103116: [key, cover],
  125656: [tyres, cooling, cover, radio],
};

const fact = (label: string, field: string, value: Fact['value']): Fact => ({ label, field, value });

/** What the seller has filled in beside the text; much of it stands in the text, too. */
export function factsOf(item: Item): Fact[] {
  const { id, title, subcategory_id: sub } = item;
  const { facts, brandNew, form, body } = item.hidden;
  if (form) return facts;
  if (item.category_id === ids.Services) return [fact('Service Area', 'service_area', everywhere)];
  const text = `${title} ${body}`;
  const told = (rows: typeof conditions) => rows.find(([said]) => said.test(text))?.[1];
  const condition = brandNew ? new Words('New', 'جديد') : told(conditions)!;
  const delivery = told(deliveries) ?? (Math.floor(id / 13) % 2 ? pickUp : delivered);
  const isTransferred = sub === plates || sub === phoneNumbers;
  const sale = [
    ...(isTransferred || animals.includes(sub) ? [] : [fact('Condition', 'condition', condition)]),
    ...(isTransferred ? [] : [fact('Delivery', 'delivery', delivery)]),
  ];
  const fitting = comforts[sub];
  if (facts.length || !fitting) return [...facts, ...sale];
  const [year] = /\b(19|20)\d\d\b/.exec(title) ?? [];
  return [
    ...(year ? [fact('Year', 'year', year)] : []),
    ...sale,
    ...fitting.map((comfort) => fact('Car Features', 'Car_Features', comfort)),
  ];
}
