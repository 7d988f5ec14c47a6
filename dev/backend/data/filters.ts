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

/** Returns a function that creates filters of this type. */
const createFilterOfType =
  (type: Filter['type']) =>
  (name: string, ar: string, overrides: Partial<Filter> = {}): Filter => ({
    name,
    type,
    translation: { en: name, ar },
    ...overrides,
  });
const selectFilter = createFilterOfType('select_list');
const textFilter = createFilterOfType('text_field');
const checkboxFilter = createFilterOfType('check_box');

const MOTORCYCLES = 103001;

const category = selectFilter('Category', 'فئة', { dataKey: 'categories' });
const type = selectFilter('Type', 'نوع');
const location = selectFilter('Location', 'الموقع', { type: 'multi_select_list', multiple: true });
const adType = selectFilter('Ad Type', 'نوع الإعلان', { default_value: 'advert' });
const price = textFilter('Max Price', 'السعر');
const mileage = textFilter('Max Mileage', 'المسافة المقطوعة');
const make = selectFilter('Make', 'الماركة');
const model = selectFilter('Model', 'الطراز');
const classifiedFilters = [category, type, price, location, adType];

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
    make,
    model,
    selectFilter('Trim', 'الفئة', { exclude_from: [MOTORCYCLES] }),
    selectFilter('Min Year', 'من سنة'),
    selectFilter('Max Year', 'إلى سنة'),
    price,
    mileage,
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
  [ids.Classifieds]: classifiedFilters,
  [ids.Items]: classifiedFilters,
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
export const showroomFilters: Filter[] = [make, model, price, mileage];

/** The options come from the list `dataKey`. Their ids are sent as `paramKey`, or their names if `valueKey` says so. */
const multiSelectFilter = (name: string, ar: string, paramKey: string, dataKey: string, valueKey?: 'name') =>
  selectFilter(name, ar, { paramKey, dataKey, multiple: true, ...(valueKey && { valueKey }) });

export const carFilters: Filter[] = [
  category,
  type,
  multiSelectFilter('Make', 'الماركة', 'vehicleMakes', 'vehicleMakes', 'name'),
  multiSelectFilter('Model', 'الطراز', 'vehicleModels', 'vehicleModels', 'name'),
  multiSelectFilter('Trim', 'الفئة', 'vehicleTrims', 'vehicleTrims', 'name'),
  selectFilter('Min Year', 'من سنة', { paramKey: 'yearMin', dataKey: 'years', valueKey: 'name' }),
  selectFilter('Max Year', 'إلى سنة', { paramKey: 'yearMax', dataKey: 'years', valueKey: 'name' }),
  textFilter('Price', 'السعر', { paramKey: 'priceMax' }),
  textFilter('Mileage', 'المسافة المقطوعة', { paramKey: 'milageMax' }),
  textFilter('Engine Size', 'سعة المحرك', { paramKey: 'engineSizeMax' }),
  multiSelectFilter('Color', 'اللون', 'colorIds', 'color'),
  multiSelectFilter('Fuel Type', 'الوقود', 'fuelTypeIds', 'fuelType'),
  multiSelectFilter('Gear Type', 'ناقل الحركة', 'gearTypeIds', 'gearType'),
  multiSelectFilter('Cylinders', 'الأسطوانات', 'cylinderIds', 'cylinders'),
  checkboxFilter('Brand New', 'جديد', { paramKey: 'isBrandNew' }),
  checkboxFilter('Used Car', 'مستعمل', { paramKey: 'isUsedCar' }),
];

export const propertyFilters: Filter[] = [
  selectFilter('Category', 'فئة'),
  type,
  multiSelectFilter('Location', 'الموقع', 'locations', 'location'),
  textFilter('Price', 'السعر', { paramKey: 'priceMax' }),
  multiSelectFilter('Bedrooms', 'غرف النوم', 'bedroomIds', 'bedroom'),
  multiSelectFilter('Bathrooms', 'الحمامات', 'bathroomIds', 'bathroom'),
  multiSelectFilter('Furnishing', 'الأثاث', 'furnishingIds', 'furnishing'),
  multiSelectFilter('Features', 'المميزات', 'featureIds', 'feature'),
  checkboxFilter('Internet included', 'شامل الإنترنت', { paramKey: 'hasInternet' }),
  checkboxFilter('Kahramaa included', 'شامل كهرماء', { paramKey: 'hasKahramaa' }),
];
