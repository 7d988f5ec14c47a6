import { CATEGORIES_IDS as ids } from '@/config/CategoryConstants';
import type { Translation } from '../localization';

/** A field of the app's filter screen, as the back ends send it. */
export interface Filter {
  name: string;
  type: 'select_list' | 'multi_select_list' | 'text_field' | 'check_box';
  translation: Translation;
  paramKey?: string;
  dataKey?: string;
  multiple?: boolean;
  valueKey?: string;
  default_value?: string;
  /** Ids of the sub-categories that don't have this filter. */
  exclude_from?: number[];
}

const selectFilter = (name: string, ar: string, overrides: Partial<Filter> = {}): Filter => ({
  name,
  type: 'select_list',
  translation: { en: name, ar },
  ...overrides,
});
const textFilter = (name: string, ar: string, paramKey?: string): Filter => ({
  name,
  type: 'text_field',
  translation: { en: name, ar },
  ...(paramKey ? { paramKey } : {}),
});
const checkboxFilter = (name: string, ar: string, paramKey: string): Filter => ({
  name,
  type: 'check_box',
  translation: { en: name, ar },
  paramKey,
});

const MOTORCYCLES = 103001;

const category = selectFilter('Category', 'فئة', { dataKey: 'categories' });
const type = selectFilter('Type', 'نوع');
const location: Filter = { ...selectFilter('Location', 'الموقع', { multiple: true }), type: 'multi_select_list' };
const adType = selectFilter('Ad Type', 'نوع الإعلان', { default_value: 'advert' });
const price = textFilter('Max Price', 'السعر');

const jobFilters = [
  category,
  selectFilter('Role', 'المجال الوظيفي'),
  selectFilter('Position', 'المسمى الوظيفي'),
  selectFilter('Employment Type', 'نوع الدوام'),
  selectFilter('Level', 'المستوى'),
  selectFilter('Experience', 'الخبرة'),
  selectFilter('Salary Range', 'الراتب'),
];

export const siteFilters: Record<number, Filter[]> = {
  [ids.Vehicles]: [
    category,
    type,
    selectFilter('Make', 'الماركة'),
    selectFilter('Model', 'الطراز'),
    selectFilter('Trim', 'الفئة', { exclude_from: [MOTORCYCLES] }),
    selectFilter('Min Year', 'من سنة'),
    selectFilter('Max Year', 'إلى سنة'),
    price,
    textFilter('Max Mileage', 'المسافة المقطوعة'),
    location,
    adType,
  ],
  [ids.MobileDevices]: [
    category,
    type,
    selectFilter('Device Make', 'الماركة'),
    selectFilter('Device Model', 'الطراز'),
    price,
    location,
    adType,
  ],
  [ids.Classifieds]: [category, type, price, location, adType],
  [ids.Items]: [category, type, price, location, adType],
  [ids.Services]: [category, type, price, location],
  [ids.Jobs]: [...jobFilters, location],
  [ids.JobSeeker]: [
    ...jobFilters.slice(0, -1),
    selectFilter('Nationality', 'الجنسية'),
    selectFilter('Jobseeker Gender', 'الجنس'),
    location,
  ],
};

/** Filters for the ads of one showroom. The app adds category and type itself. */
export const showroomFilters: Filter[] = [
  selectFilter('Make', 'الماركة'),
  selectFilter('Model', 'الطراز'),
  price,
  textFilter('Max Mileage', 'المسافة المقطوعة'),
];

const filterByName = (paramKey: string, dataKey = paramKey): Partial<Filter> => ({
  paramKey,
  dataKey,
  multiple: true,
  valueKey: 'name',
});

export const carFilters: Filter[] = [
  category,
  type,
  selectFilter('Make', 'الماركة', filterByName('vehicleMakes')),
  selectFilter('Model', 'الطراز', filterByName('vehicleModels')),
  selectFilter('Trim', 'الفئة', filterByName('vehicleTrims')),
  selectFilter('Min Year', 'من سنة', { paramKey: 'yearMin', dataKey: 'years', valueKey: 'name' }),
  selectFilter('Max Year', 'إلى سنة', { paramKey: 'yearMax', dataKey: 'years', valueKey: 'name' }),
  textFilter('Price', 'السعر', 'priceMax'),
  textFilter('Mileage', 'المسافة المقطوعة', 'milageMax'),
  textFilter('Engine Size', 'سعة المحرك', 'engineSizeMax'),
  selectFilter('Color', 'اللون', { paramKey: 'colorIds', dataKey: 'color', multiple: true }),
  selectFilter('Fuel Type', 'الوقود', { paramKey: 'fuelTypeIds', dataKey: 'fuelType', multiple: true }),
  selectFilter('Gear Type', 'ناقل الحركة', { paramKey: 'gearTypeIds', dataKey: 'gearType', multiple: true }),
  selectFilter('Cylinders', 'الأسطوانات', { paramKey: 'cylinderIds', dataKey: 'cylinders', multiple: true }),
  checkboxFilter('Brand New', 'جديد', 'isBrandNew'),
  checkboxFilter('Used Car', 'مستعمل', 'isUsedCar'),
];

export const propertyFilters: Filter[] = [
  selectFilter('Category', 'فئة'),
  type,
  selectFilter('Location', 'الموقع', { paramKey: 'locations', dataKey: 'location', multiple: true }),
  textFilter('Price', 'السعر', 'priceMax'),
  selectFilter('Bedrooms', 'غرف النوم', { paramKey: 'bedroomIds', dataKey: 'bedroom', multiple: true }),
  selectFilter('Bathrooms', 'الحمامات', { paramKey: 'bathroomIds', dataKey: 'bathroom', multiple: true }),
  selectFilter('Furnishing', 'الأثاث', { paramKey: 'furnishingIds', dataKey: 'furnishing', multiple: true }),
  selectFilter('Features', 'المميزات', { paramKey: 'featureIds', dataKey: 'feature', multiple: true }),
  checkboxFilter('Internet included', 'شامل الإنترنت', 'hasInternet'),
  checkboxFilter('Kahramaa included', 'شامل كهرماء', 'hasKahramaa'),
];
