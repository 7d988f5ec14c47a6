import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import { Words } from '../words';
import { pickedFacts } from './otherVehicles';

/** A detail of an ad, as its page lists it. */
export interface Fact {
  /** The picked option, where there was a choice. */
  id?: number | string;
  label: string;
  field: string;
  value: string | number | Words;
}

const conditions = {
  new: new Words('New', 'جديد'),
  likeNew: new Words('Like new', 'كالجديد'),
  good: new Words('Good', 'جيد'),
  used: new Words('Used', 'مستعمل'),
};
const deliveries = {
  pickUp: new Words('Pick up only', 'الاستلام فقط'),
  delivered: new Words('Can be delivered', 'يمكن التوصيل'),
};
const features = {
  leather: new Words('Leather seats', 'مقاعد جلد'),
  tyres: new Words('New tyres', 'إطارات جديدة'),
  cooling: new Words('Air conditioning', 'مكيف'),
  key: new Words('Spare key', 'مفتاح احتياطي'),
  cover: new Words('Cover', 'غطاء'),
  radio: new Words('Radio', 'راديو'),
};

type Delivery = keyof typeof deliveries;

/** Details that an ad's text implies. They are written beside it, so that the two agree. */
export interface Told {
  /** "Good" where the text says nothing. */
  condition?: keyof typeof conditions;
  delivery?: Delivery;
  features?: readonly (keyof typeof features)[];
  /** Fields of the form for vehicles, with the ids of the picked options. */
  picked?: Readonly<Record<string, number>>;
  more?: readonly Fact[];
}

const everywhere = new Words('All of Qatar', 'كل قطر');
/** Number plates and phone numbers are transferred, not handed over. */
const numbers = [106566, 7256];
const animals = [7239, 7240];

const fact = (label: string, field: string, value: Fact['value']): Fact => ({ label, field, value });

/** The details of a thing or a service. */
export function factsOf(category: number, sub: number, told: Told, usualDelivery: Delivery): Fact[] {
  if (category === ids.Services) return [fact('Service Area', 'service_area', everywhere)];
  const { condition = 'good', delivery = usualDelivery, picked = {}, features: has = [], more = [] } = told;
  return [
    ...pickedFacts(sub, (field) => String(picked[field] ?? '')),
    ...more,
    ...([...numbers, ...animals].includes(sub) ? [] : [fact('Condition', 'condition', conditions[condition])]),
    ...(numbers.includes(sub) ? [] : [fact('Delivery', 'delivery', deliveries[delivery])]),
    ...has.map((name) => fact('Car Features', 'Car_Features', features[name])),
  ];
}
