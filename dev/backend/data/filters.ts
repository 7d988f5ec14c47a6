import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import type { Translation } from '../words';

/** One filter of a category's filter screen, as the back ends send it. */
export interface Filter {
  name: string;
  type: 'select_list' | 'multi_select_list' | 'text_field' | 'check_box';
  translation: Translation;
  paramKey?: string;
  dataKey?: string;
  multiple?: boolean;
  valueKey?: string;
  /** Shown as chosen until something is. */
  default_value?: string;
  /** Sub-categories without this filter. */
  exclude_from?: number[];
}

const select = (name: string, ar: string, more: Partial<Filter> = {}): Filter => ({
  name,
  type: 'select_list',
  translation: { en: name, ar },
  ...more,
});
const range = (name: string, ar: string, paramKey?: string): Filter => ({
  name,
  type: 'text_field',
  translation: { en: name, ar },
  ...(paramKey ? { paramKey } : {}),
});
const check = (name: string, ar: string, paramKey: string): Filter => ({
  name,
  type: 'check_box',
  translation: { en: name, ar },
  paramKey,
});

const MOTORCYCLES = 103001;

const category = select('Category', 'فئة', { dataKey: 'categories' });
const type = select('Type', 'نوع');
const place: Filter = { ...select('Location', 'الموقع', { multiple: true }), type: 'multi_select_list' };
const adType = select('Ad Type', 'نوع الإعلان', { default_value: 'advert' });
const price = range('Max Price', 'السعر');

const job = [
  category,
  select('Role', 'المجال الوظيفي'),
  select('Position', 'المسمى الوظيفي'),
  select('Employment Type', 'نوع الدوام'),
  select('Level', 'المستوى'),
  select('Experience', 'الخبرة'),
  select('Salary Range', 'الراتب'),
];

export const siteFilters: Record<number, Filter[]> = {
  [ids.Vehicles]: [
    category,
    type,
    select('Make', 'الماركة'),
    select('Model', 'الطراز'),
    select('Trim', 'الفئة', { exclude_from: [MOTORCYCLES] }),
    select('Min Year', 'من سنة'),
    select('Max Year', 'إلى سنة'),
    price,
    range('Max Mileage', 'المسافة المقطوعة'),
    place,
    adType,
  ],
  [ids.MobileDevices]: [
    category,
    type,
    select('Device Make', 'الماركة'),
    select('Device Model', 'الطراز'),
    price,
    place,
    adType,
  ],
  [ids.Classifieds]: [category, type, price, place, adType],
  [ids.Items]: [category, type, price, place, adType],
  [ids.Services]: [category, type, price, place],
  [ids.Jobs]: [...job, place],
  [ids.JobSeeker]: [...job.slice(0, -1), select('Nationality', 'الجنسية'), select('Jobseeker Gender', 'الجنس'), place],
};

/** Of what has wheels or a keel and stands in a showroom; the app itself puts the category and the type before them. */
export const showroomFilters: Filter[] = [
  select('Make', 'الماركة'),
  select('Model', 'الطراز'),
  price,
  range('Max Mileage', 'المسافة المقطوعة'),
];

const named = (paramKey: string, dataKey = paramKey): Partial<Filter> => ({
  paramKey,
  dataKey,
  multiple: true,
  valueKey: 'name',
});

export const carFilters: Filter[] = [
  category,
  type,
  select('Make', 'الماركة', named('vehicleMakes')),
  select('Model', 'الطراز', named('vehicleModels')),
  select('Trim', 'الفئة', named('vehicleTrims')),
  select('Min Year', 'من سنة', { paramKey: 'yearMin', dataKey: 'years', valueKey: 'name' }),
  select('Max Year', 'إلى سنة', { paramKey: 'yearMax', dataKey: 'years', valueKey: 'name' }),
  range('Price', 'السعر', 'priceMax'),
  range('Mileage', 'المسافة المقطوعة', 'milageMax'),
  range('Engine Size', 'سعة المحرك', 'engineSizeMax'),
  select('Color', 'اللون', { paramKey: 'colorIds', dataKey: 'color', multiple: true }),
  select('Fuel Type', 'الوقود', { paramKey: 'fuelTypeIds', dataKey: 'fuelType', multiple: true }),
  select('Gear Type', 'ناقل الحركة', { paramKey: 'gearTypeIds', dataKey: 'gearType', multiple: true }),
  select('Cylinders', 'الأسطوانات', { paramKey: 'cylinderIds', dataKey: 'cylinders', multiple: true }),
  check('Brand New', 'جديد', 'isBrandNew'),
  check('Used Car', 'مستعمل', 'isUsedCar'),
];

export const homeFilters: Filter[] = [
  select('Category', 'فئة'),
  type,
  select('Location', 'الموقع', { paramKey: 'locations', dataKey: 'location', multiple: true }),
  range('Price', 'السعر', 'priceMax'),
  select('Bedrooms', 'غرف النوم', { paramKey: 'bedroomIds', dataKey: 'bedroom', multiple: true }),
  select('Bathrooms', 'الحمامات', { paramKey: 'bathroomIds', dataKey: 'bathroom', multiple: true }),
  select('Furnishing', 'الأثاث', { paramKey: 'furnishingIds', dataKey: 'furnishing', multiple: true }),
  select('Features', 'المميزات', { paramKey: 'featureIds', dataKey: 'feature', multiple: true }),
  check('Internet included', 'شامل الإنترنت', 'hasInternet'),
  check('Kahramaa included', 'شامل كهرماء', 'hasKahramaa'),
];
