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

const leather = new Words('Leather seats', 'مقاعد جلد');
const tyres = new Words('New tyres', 'إطارات جديدة');
const cooling = new Words('Air conditioning', 'مكيف');
const key = new Words('Spare key', 'مفتاح احتياطي');
const cover = new Words('Cover', 'غطاء');
const radio = new Words('Radio', 'راديو');
/** What comes with classic cars, trucks, boats and caravans. */
const features: Readonly<Record<number, readonly Words[]>> = {
  103006: [leather, tyres, cooling, key, cover, radio],
  106646: [tyres, cooling, key, radio],
  103116: [key, cover],
  125656: [tyres, cooling, cover, radio],
};

type Delivery = keyof typeof deliveries;

/** Details that an ad's text implies. They are written beside it, so that the two agree. */
export interface Told {
  /** "Good" where the text says nothing. */
  condition?: keyof typeof conditions;
  delivery?: Delivery;
  /** Fields of the form for vehicles, with the ids of the picked options. */
  picked?: Readonly<Record<string, number>>;
  /** Further details, as the page lists them. */
  more?: readonly Fact[];
  /** The district that the text names. Without one, the ad is at its seller's place. */
  place?: string;
  /** The seller's name, where not everybody fits. */
  seller?: string;
}

const everywhere = new Words('All of Qatar', 'كل قطر');
/** Number plates and phone numbers are transferred, not handed over. */
const numbers = [106566, 7256];
const animals = [7239, 7240];

const fact = (label: string, field: string, value: Fact['value']): Fact => ({ label, field, value });

/** The details of a thing or a service. */
export function factsOf(category: number, sub: number, told: Told, usualDelivery: Delivery): Fact[] {
  if (category === ids.Services) return [fact('Service Area', 'service_area', everywhere)];
  const { condition = 'good', delivery = usualDelivery, picked = {}, more = [] } = told;
  return [
    ...pickedFacts(sub, (field) => String(picked[field] ?? '')),
    ...more,
    ...([...numbers, ...animals].includes(sub) ? [] : [fact('Condition', 'condition', conditions[condition])]),
    ...(numbers.includes(sub) ? [] : [fact('Delivery', 'delivery', deliveries[delivery])]),
    ...(features[sub] ?? []).map((feature) => fact('Car Features', 'Car_Features', feature)),
  ];
}
