import { CATEGORIES_IDS, NEXT_SHOWROOM_SUB_ID, SUB_CATEGORIES_IDS } from './CategoryConstants';
import { ICON_TYPES } from './CommonEnums';
import { NAVIGATION_SCREENS } from './RouteConstants';

export const FILTER_TYPE = {
  MULTI_TYPE: 'multi_select_list',
  BUTTON: 'select_list',
  INPUT: 'text_field',
  CHECK_BOX: 'check_box',
} as const;

/** The filters for the category ("Category") and the sub-category ("Type"). */
export const CATEGORY_FILTERS = [
  { name: 'Category', type: 'select_list', dataKey: 'category', translation: { en: 'Category', ar: 'فئة' } },
  { name: 'Type', type: 'select_list', translation: { en: 'Type', ar: 'نوع' } },
] as const;

/** Maps the names of filters to the keys of their options in responses of the main site. */
export const FILTER_NAME = {
  Category: 'categories',
  Type: 'subCategories',
  Make: 'vehicle_makes',
  Model: 'vehicle_models',
  Condition: 'conditions',
  Color: 'colors',
  'Number of Doors': 'number_of_doors',
  'Body Type': 'body_types',
  'Min Year': 'min_years',
  'Max Year': 'max_years',
  Transmission: 'transmissions',
  'Engine Size': 'enginesize',
  'Fuel Type': 'fuel_types',
  Trim: 'vehicle_trims',
  Location: 'locations',
  'Service History': 'service_histories',
  'Classified Type': 'classified_type',
  'Property Features': 'property_features',
  'Property Furnishing': 'property_furnishes',
  'Property Bedrooms': 'property_bedrooms',
  'Property Bathrooms': 'property_bathrooms',
  'Max Price': 'cl_price_max',
  'Max Mileage': 'vehicle_mileage',
  'Device Make': 'device_makes',
  'Device Model': 'device_models',
  Role: 'job_role',
  Position: 'job_role_position',
  Level: 'job_level',
  'Job Level': 'job_level',
  'Employment Type': 'employment_type',
  'Years of Experience': 'years_of_experience',
  Experience: 'years_of_experience',
  'Salary Range': 'salary_range',
  'Job Category': 'job_role',
  'Ad Type': 'ad_type',
  Nationality: 'nationality',
  Gender: 'gender',
  'Jobseeker Gender': 'jobseeker_gender',
  'Jobseeker Location': 'jobseeker_location',
  'Offer Type': 'offerTypeIds',
  'Level 1': 'categoryIds',
  'Level 2': 'subCategoryIds',
} as const;
type FilterName = keyof typeof FILTER_NAME;

/** Maps the names of filters to the search parameters that they set. */
export const FILTER_API_PARAM = {
  ...FILTER_NAME,
  Category: 'im_cl_category',
  Make: 'vehicle_make',
  Model: 'vehicle_make_model',
  Condition: 'condition',
  Color: 'color',
  'Number of Doors': 'numberofdoors',
  'Body Type': 'bodytype',
  'Min Year': 'year_model_min',
  'Max Year': 'year_model_max',
  Transmission: 'transmission',
  'Fuel Type': 'fueltype',
  Trim: 'vehicle_trim',
  Location: 'cl_location',
  'Service History': 'servicehistory',
  'Classified Type': 'cl_type',
  'Property Features': 'property_feature',
  'Property Furnishing': 'property_furnish',
  'Property Bedrooms': 'property_bedroom',
  'Property Bathrooms': 'property_bathroom',
  'Device Make': 'device_make',
  'Device Model': 'device_make_model',
  'Ad Type': 'cl_type',
} as const satisfies Record<FilterName, string>;

/** Filters whose options depend on other selected options. */
export const NESTED_FILTERING: readonly string[] = [
  'Make',
  'Model',
  'Device Make',
  'Device Model',
  'Position',
  'Trim',
  'Location',
  'Offer Type',
  'Level 1',
  'Level 2',
] satisfies FilterName[];

/** Filters that are shown as pills with the selected option. */
export const SELECTION_OPTIONS: readonly string[] = ['Category', 'Classified Type'] satisfies FilterName[];

export type DependencyRule = {
  optionKey: string;
  /**
   * The search parameters that determine the options of this filter. If one isn't set, the app shows its `message`, a
   * key in the i18n namespace "formValidation".
   */
  parentValues?: readonly { id: string; value: string; message: string }[];
};
type DependencyRules = Partial<Record<FilterName, DependencyRule>>;

/** Creates an entry of `parentValues`. Its field `value` is part of the format, but unused. */
const createParent = (id: string, messageKey: string) => ({ id, value: '', message: messageKey });
const subCategoryParent = createParent('cl_category', 'selectSubCategory');
const createMakeParent = (id: string) => createParent(id, 'chooseMake');
const createModelParent = (id: string) => createParent(id, 'chooseModel');

const vehicleRules: DependencyRules = {
  Make: { optionKey: 'vehicle_makes', parentValues: [subCategoryParent] },
  Model: { optionKey: 'vehicle_models', parentValues: [subCategoryParent, createMakeParent('vehicle_make')] },
  Trim: {
    optionKey: 'vehicle_trims',
    parentValues: [subCategoryParent, createMakeParent('vehicle_make'), createModelParent('vehicle_make_model')],
  },
};

const carRules: DependencyRules = {
  Make: { optionKey: 'vehicleMakes', parentValues: [subCategoryParent] },
  Model: { optionKey: 'vehicleModels', parentValues: [subCategoryParent, createMakeParent('vehicleMakes')] },
  Trim: {
    optionKey: 'vehicleTrims',
    parentValues: [subCategoryParent, createMakeParent('vehicleMakes'), createModelParent('vehicleModels')],
  },
};

const jobRules: DependencyRules = {
  Position: {
    optionKey: 'job_role_position',
    parentValues: [createParent('job_role', 'selectRole')],
  },
};

/**
 * Rules for filters that depend on other filters, keyed by top-level category, then by sub-category. The rules under
 * the top-level category's own id are the default for its sub-categories.
 */
export const DEPENDENT_FILTERING: Readonly<Record<number, Readonly<Record<number, DependencyRules>>>> = {
  [CATEGORIES_IDS.Vehicles]: {
    [CATEGORIES_IDS.Vehicles]: vehicleRules,
    [SUB_CATEGORIES_IDS.Cars]: carRules,
    [NEXT_SHOWROOM_SUB_ID]: carRules,
  },
  [CATEGORIES_IDS.MobileDevices]: {
    [CATEGORIES_IDS.MobileDevices]: {
      'Device Make': { optionKey: 'device_makes', parentValues: [subCategoryParent] },
      'Device Model': {
        optionKey: 'device_models',
        parentValues: [subCategoryParent, createMakeParent('device_make')],
      },
    },
  },
  [CATEGORIES_IDS.Jobs]: { [CATEGORIES_IDS.Jobs]: jobRules },
  [CATEGORIES_IDS.JobSeeker]: { [CATEGORIES_IDS.JobSeeker]: jobRules },
  [CATEGORIES_IDS.ZelloraRewards]: {
    [CATEGORIES_IDS.ZelloraRewards]: {
      'Offer Type': { optionKey: 'offerTypeIds' },
      Location: { optionKey: 'location' },
      'Level 1': { optionKey: 'categoryIds' },
      'Level 2': { optionKey: 'subCategoryIds' },
    },
  },
};

/** Search parameters for which the user types a number. */
export const FILTERING_INPUT: readonly string[] = [
  'cl_price_max',
  'cl_price_min',
  'vehicle_mileage',
  'mileage_min',
  'mileage_max',
  'priceMax',
  'priceMin',
  'milageMin',
  'milageMax',
  'engineSizeMax',
  'engineSizeMin',
];

/**
 * Input for the minimum or maximum of a range. `key` is the search parameter that it sets. `title` is a key in the i18n
 * namespace "filterScreen".
 */
export type RangeInputDefinition = { key: string; title: string };

/** The two inputs of each range filter, keyed by the filter's search parameter. */
export const SLIDER_INPUT = {
  cl_price_max: [
    { key: 'cl_price_min', title: 'minPrice' },
    { key: 'cl_price_max', title: 'maxPrice' },
  ],
  priceMax: [
    { key: 'priceMin', title: 'minPrice' },
    { key: 'priceMax', title: 'maxPrice' },
  ],
  milageMax: [
    { key: 'milageMin', title: 'minMileage' },
    { key: 'milageMax', title: 'maxMileage' },
  ],
  engineSizeMax: [
    { key: 'engineSizeMin', title: 'engineSizeMin' },
    { key: 'engineSizeMax', title: 'engineSizeMax' },
  ],
  vehicle_mileage: [
    { key: 'mileage_min', title: 'minMileage' },
    { key: 'mileage_max', title: 'maxMileage' },
  ],
} as const satisfies Record<string, readonly [RangeInputDefinition, RangeInputDefinition]>;

export const CL_PRICE_KEYS = { max: 'cl_price_max', min: 'cl_price_min' } as const;
export const CL_MILEAGE_KEYS = { max: 'mileage_max', min: 'mileage_min' } as const;

/** A sort order. `Name` is a key in the i18n namespace "filters". */
export type SortOption = { key: number; Name: string };

/** Sort orders of a search. Only administrators see the last one, by creation date. */
export const SORT_FILTERS: readonly SortOption[] = [
  { key: 0, Name: 'mostRecent' },
  { key: 1, Name: 'PriceLowestToHighest' },
  { key: 2, Name: 'PriceHighestToLowest' },
  { key: 3, Name: 'createdDate' },
];
export const SORT_FILTERS_JOB: readonly SortOption[] = [
  { key: 0, Name: 'mostRecent' },
  { key: 3, Name: 'createdDate' },
];

export const PriceSort = { lowToHigh: 'lowToHighPrice', HighToLow: 'highToLowPrice' } as const;
export const RewardDateSort = { newOffers: 'newOffers', expiryDate: 'expiryDate' } as const;

/** Default parameters of a search; page 0 is the first page. */
export const SEARCH_PARAMS = { show_pined: '1', show_sold: '1', brand_new: '0', page: 0, as_array: '1' } as const;

/** Sub-categories that contain showrooms: one on the vehicles back end, and one on the main site. */
export const SHOWROOM_SUB_IDS: readonly number[] = [NEXT_SHOWROOM_SUB_ID, 100000032];
export const isShowroomCategory = (id?: number | string) => SHOWROOM_SUB_IDS.includes(Number(id));

/**
 * Top-level categories with the filters "sold" and "brand new". The sub-categories in `SKIP_BRAND_NEW_FILTER_IDS` only
 * have "sold".
 */
export const SOLD_FILTER_IDS: readonly number[] = [CATEGORIES_IDS.MobileDevices, CATEGORIES_IDS.Classifieds];
export const SKIP_BRAND_NEW_FILTER_IDS: readonly number[] = [7256, 7239, 7240];

export const DEFAULT_ADS_LIST = { number_of_ads: 10 } as const;
export const DEFAULT_ZEL_NEXT_ADS_LIST = { per_page: 10 } as const;

export const FEATURED_PARAMS = { promoted: 1, ads: 20 } as const;

export const JOB_PARAMS = {
  [CATEGORIES_IDS.Jobs]: {
    subCategory: { bundle: 'job', field_name: 'im_job_roles' },
    featured: { promoted: 1, number_of_ads: 20 },
  },
  [CATEGORIES_IDS.JobSeeker]: {
    subCategory: { bundle: 'jobseeker', field_name: 'im_field_job_seeker_new_role' },
    featured: { promoted: 1, number_of_ads: 20 },
  },
} as const;

/** Rows of the section "settingsPrivacy" on the More screen. `text` is a key in the i18n namespace "moreScreen". */
export const SETTINGS_ITEMS = [
  {
    id: 4,
    text: 'settings',
    icon: 'settings',
    iconType: ICON_TYPES.Custom,
    navigate: NAVIGATION_SCREENS.settingScreen,
  },
] as const;
