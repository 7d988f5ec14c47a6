import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import { LocalizedText } from '../localization';
import { getVehicleDetailRows } from './otherVehicles';

/** A row "label: value" on an ad's page. */
export interface DetailRow {
  /** Id of the selected option, if the value comes from a list. */
  id?: number | string;
  label: string;
  field: string;
  value: string | number | LocalizedText;
}

const conditionTexts = {
  new: new LocalizedText('New', 'جديد'),
  likeNew: new LocalizedText('Like new', 'كالجديد'),
  good: new LocalizedText('Good', 'جيد'),
  used: new LocalizedText('Used', 'مستعمل'),
};
const deliveryTexts = {
  pickUp: new LocalizedText('Pick up only', 'الاستلام فقط'),
  delivered: new LocalizedText('Can be delivered', 'يمكن التوصيل'),
};

/** Features of classic cars, trucks, boats and caravans, with the ids of the sub-categories that have them. */
const VEHICLE_FEATURES: readonly [LocalizedText, subs: readonly number[]][] = [
  [new LocalizedText('Leather seats', 'مقاعد جلد'), [103006]],
  [new LocalizedText('New tyres', 'إطارات جديدة'), [103006, 106646, 125656]],
  [new LocalizedText('Air conditioning', 'مكيف'), [103006, 106646, 125656]],
  [new LocalizedText('Spare key', 'مفتاح احتياطي'), [103006, 106646, 103116]],
  [new LocalizedText('Cover', 'غطاء'), [103006, 103116, 125656]],
  [new LocalizedText('Radio', 'راديو'), [103006, 106646, 125656]],
];

/** Details that the text of a demo ad implies. They are defined next to the text so that they don't contradict it. */
export interface ImpliedDetails {
  /** "good" by default. */
  condition?: keyof typeof conditionTexts;
  /** Depends on the ad's id by default. */
  delivery?: keyof typeof deliveryTexts;
  /** Ids of selected options, by the field names of the form for vehicles. */
  selectedOptionIds?: Readonly<Record<string, number>>;
  /** English name of the district that the text mentions; the seller's district by default. */
  districtName?: string;
  /** Additional detail rows. */
  more?: readonly DetailRow[];
  /** Name of the seller, if the text only fits one person; a random seller by default. */
  seller?: string;
}

const allOfQatar = new LocalizedText('All of Qatar', 'كل قطر');
/** Sub-categories for number plates and phone numbers, which have neither a condition nor a delivery. */
const PLATE_AND_PHONE_NUMBER_SUBCATEGORIES = [106566, 7256];
const ANIMAL_SUBCATEGORIES = [7239, 7240];

const toRow = (label: string, field: string, value: DetailRow['value']): DetailRow => ({ label, field, value });

export function getDetailRows(category: number, sub: number, implied: ImpliedDetails, adId: number): DetailRow[] {
  if (category === ids.Services) return [toRow('Service Area', 'service_area', allOfQatar)];
  const {
    condition = 'good',
    delivery = adId % 2 ? 'delivered' : 'pickUp',
    selectedOptionIds = {},
    more = [],
  } = implied;
  const hasDelivery = !PLATE_AND_PHONE_NUMBER_SUBCATEGORIES.includes(sub);
  const hasCondition = hasDelivery && !ANIMAL_SUBCATEGORIES.includes(sub);
  const features = VEHICLE_FEATURES.filter(([_feature, subs]) => subs.includes(sub));
  return [
    ...getVehicleDetailRows(sub, (field) => String(selectedOptionIds[field] ?? '')),
    ...more,
    ...(hasCondition ? [toRow('Condition', 'condition', conditionTexts[condition])] : []),
    ...(hasDelivery ? [toRow('Delivery', 'delivery', deliveryTexts[delivery])] : []),
    ...features.map(([feature]) => toRow('Car Features', 'Car_Features', feature)),
  ];
}
