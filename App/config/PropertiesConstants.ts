import { CATEGORIES_IDS } from './CategoryConstants';
import { CATEGORY_FILTERS } from './FilterConstants';
import { NEXT_AD_STATUS, ZEL_NEXT_CATEGORIES } from './VehiclesConstants';

export enum PROPERTY_IMAGE_STYLES {
  ORIGINAL = 1,
  SMALL_THUMBNAIL = 2,
  MAP_CARD = 3,
  LIST_CARD = 4,
  SIMILAR_CARD = 5,
  DETAIL_GRID = 6,
  DETAIL_COVER = 7,
  DETAIL_GALLERY = 8,
  DETAIL_LARGE = 9,
  DETAIL_MOBILE_GRID = 10,
}

/** Width and height of each picture style in pixels. 0 stands for the original size. */
export const PROPERTY_IMAGE_STYLE_SIZES = {
  [PROPERTY_IMAGE_STYLES.ORIGINAL]: 0,
  [PROPERTY_IMAGE_STYLES.SMALL_THUMBNAIL]: [160, 120],
  [PROPERTY_IMAGE_STYLES.MAP_CARD]: [180, 113],
  [PROPERTY_IMAGE_STYLES.LIST_CARD]: [450, 282],
  [PROPERTY_IMAGE_STYLES.SIMILAR_CARD]: [350, 242],
  [PROPERTY_IMAGE_STYLES.DETAIL_GRID]: [350, 220],
  [PROPERTY_IMAGE_STYLES.DETAIL_COVER]: [640, 400],
  [PROPERTY_IMAGE_STYLES.DETAIL_GALLERY]: [850, 531],
  [PROPERTY_IMAGE_STYLES.DETAIL_LARGE]: [900, 675],
  [PROPERTY_IMAGE_STYLES.DETAIL_MOBILE_GRID]: [500, 375],
} as const satisfies Record<PROPERTY_IMAGE_STYLES, 0 | readonly [number, number]>;

export const PROPERTIES_PURPOSE = { RENT: 1, SALE: 2 } as const;

/** Category ids of the properties back end. The app has its own ids in `CATEGORIES_IDS`. */
export const PROPERTIES_CATEGORIES_RENT = { RESIDENTIAL: 1, COMMERCIAL: 2 } as const;
export const PROPERTIES_CATEGORIES_SALE = { RESIDENTIAL: 3, COMMERCIAL: 4, INTERNATIONAL: 5 } as const;
export const ZELNP_PROPERTIES_CATEGORIES = {
  [PROPERTIES_PURPOSE.RENT]: PROPERTIES_CATEGORIES_RENT,
  [PROPERTIES_PURPOSE.SALE]: PROPERTIES_CATEGORIES_SALE,
} as const;

/** Maps the purpose of a property, then its category id on the back end, to the app's category id. */
export const ZELNP_PURPOSE_CATEGORY_MAP_TO_MOBILE_CATEGORY: Readonly<Record<number, Readonly<Record<number, number>>>> =
  {
    [PROPERTIES_PURPOSE.RENT]: {
      [PROPERTIES_CATEGORIES_RENT.RESIDENTIAL]: CATEGORIES_IDS.Properties,
      [PROPERTIES_CATEGORIES_RENT.COMMERCIAL]: CATEGORIES_IDS.CommercialProperties,
    },
    [PROPERTIES_PURPOSE.SALE]: {
      [PROPERTIES_CATEGORIES_SALE.RESIDENTIAL]: CATEGORIES_IDS.Properties,
      [PROPERTIES_CATEGORIES_SALE.COMMERCIAL]: CATEGORIES_IDS.CommercialProperties,
      [PROPERTIES_CATEGORIES_SALE.INTERNATIONAL]: CATEGORIES_IDS.InternationalProperties,
    },
  };

export const ZELNP_PROPERTIES_IDS: readonly number[] = [
  CATEGORIES_IDS.Properties,
  CATEGORIES_IDS.CommercialProperties,
  CATEGORIES_IDS.InternationalProperties,
];

export const isPropertyCategory = (categoryId: unknown): boolean => ZELNP_PROPERTIES_IDS.includes(Number(categoryId));

export const PROPERTIES_PROPERTY_TYPE = {
  [PROPERTIES_PURPOSE.RENT]: {
    [PROPERTIES_CATEGORIES_RENT.RESIDENTIAL]: { APARTMENT: 1, VILLA: 2, HOTEL_STAY: 3, SHARED: 4 },
    [PROPERTIES_CATEGORIES_RENT.COMMERCIAL]: {
      RETAIL: 5,
      WAREHOUSE: 6,
      LABOUR_CAMP: 7,
      LAND: 8,
      STORAGE: 9,
      BUILDING_COMPOUND: 10,
      OFFICE: 11,
      COMMERCIAL_SPACE: 12,
    },
  },
  [PROPERTIES_PURPOSE.SALE]: {
    [PROPERTIES_CATEGORIES_SALE.RESIDENTIAL]: { APARTMENT: 14, VILLA: 15, FULL_BUILDING: 16 },
    [PROPERTIES_CATEGORIES_SALE.COMMERCIAL]: {
      OFFICE_SPACE: 17,
      RETAIL: 18,
      WAREHOUSE: 19,
      LABOUR_CAMP: 20,
      LAND: 21,
      BUSINESS: 22,
      BUILDING_COMPOUND: 23,
      COMMERCIAL_SPACE: 24,
    },
    [PROPERTIES_CATEGORIES_SALE.INTERNATIONAL]: { APARTMENT: 25, COMMERCIAL_SPACE: 26, HOUSE: 27, LAND: 28 },
  },
} as const;

/** Filters of a property category until a sub-category is selected. */
export const INITIAL_PROPERTY_FILTER_ORDERS = {
  [CATEGORIES_IDS.Properties]: CATEGORY_FILTERS,
  [CATEGORIES_IDS.CommercialProperties]: CATEGORY_FILTERS,
  [CATEGORIES_IDS.InternationalProperties]: CATEGORY_FILTERS,
} as const;

/** Fields whose options keep only `id`, `name` and `dependent`. The other data from the back end is dropped. */
export const PROPERTIES_FILTER_OPTIONS_CLEAN: readonly string[] = ['feature', 'downPayment', 'commission'];

export const BOOLEAN_DROPDOWN_OPTIONS = [
  { id: 0, name: 'Excluded', translation: { en: 'Excluded', ar: 'بدون' } },
  { id: 1, name: 'Included', translation: { en: 'Included', ar: 'مع' } },
] as const;
export const ID_TO_BOOLEAN_CONVERSION_FIELDS: readonly string[] = ['hasKahramaa', 'hasInternet'];

export const PROPERTIES_USER_TYPE = { ADMIN: 1, BASIC: 2, AGENT: 3, SUPER_USER: 4 } as const;

const locationFields = ['location', 'countryId', 'cityId'] as const;
const fieldsOfPublishedAd = [
  'title',
  'rentalPeriodId',
  'depositId',
  'commissionId',
  'downpaymentId',
  'priceFrequencyId',
  ...locationFields,
  'realEstateTypeId',
  'furnishingId',
  'bedroomId',
  'readyToMove',
  'readyToMoveId',
  'bathroomId',
  'kitchenId',
  'parkingId',
  'acTypeId',
  'hasInternet',
  'hasKahramaa',
  'squareMeters',
  'referenceNumber',
  'fittingsId',
  'freeMonthId',
  'genderId',
  'images',
] as const;

type LockedFields = Readonly<Record<string, readonly (typeof fieldsOfPublishedAd)[number][]>>;

/** Locks the fields of an ad in every status except "draft". */
function lockUnlessDraft(fields: LockedFields[string]): LockedFields {
  const statuses = Object.values(NEXT_AD_STATUS).filter((status) => status !== NEXT_AD_STATUS.DRAFT);
  return Object.fromEntries(statuses.map((status) => [status, fields]));
}

/**
 * Fields that users can't edit. The keys are, from the outer to the inner level: the user type, whether the ad is
 * published (0 or 1), and the ad's `NEXT_AD_STATUS`.
 */
export const PROPERTIES_RESTRICTED_EDIT_FORM_FIELDS: Readonly<Record<number, Readonly<Record<number, LockedFields>>>> =
  {
    [PROPERTIES_USER_TYPE.BASIC]: {
      0: {
        [NEXT_AD_STATUS.PENDING_APPROVAL]: locationFields,
        [NEXT_AD_STATUS.APPROVED]: [...locationFields, 'images'],
        [NEXT_AD_STATUS.REJECTED]: locationFields,
        [NEXT_AD_STATUS.NEED_CHANGES]: locationFields,
      },
      1: lockUnlessDraft(fieldsOfPublishedAd),
    },
    [PROPERTIES_USER_TYPE.SUPER_USER]: { 0: lockUnlessDraft(locationFields), 1: lockUnlessDraft(locationFields) },
  };

export const PROPERTIES_KEY_NAME_TO_LABEL = {
  bedroom: 'Property Bedroom',
  bathroom: 'Property Bathroom',
  furnishing: 'Property Furnishing',
  acType: 'AC Type',
  referenceNumber: 'Reference Number',
  squareMeters: 'Square Meters',
  realEstateType: 'Real Estate Type',
  fittings: 'Property Fittings',
  downpayment: 'Down payment',
  deposit: 'Deposit',
  commission: 'Commission',
  freeMonth: 'Free Months',
  kitchen: 'Kitchen',
  parking: 'Parking',
  rentalPeriod: 'Rental Period',
  gender: 'Gender',
  hasKahramaa: 'Kahramaa',
  hasInternet: 'Internet',
} as const;

/** Search parameters that have a different name on the properties back end. */
export const PROPERTY_SEARCH_PARAMS_TO_CHANGE = { keyword: 'keywords', locations: 'cityIds' } as const;

/** Unit of a down payment or commission, which is either a sum of money or a percentage. */
export const PROPERTIES_SUFFIX = { cash: 'QAR', percentage: '%' } as const;

/** The packages for properties, with prices in QAR. Their labels are in English for all users. */
export const PROPERTIES_PUBLISH_PACKAGES = {
  id: 0,
  name: 'Publish 1',
  label: 'Pay to Publish',
  arabic: 'Pay to Publish',
  price: '299',
  productType: 100,
  zelNextCategory: ZEL_NEXT_CATEGORIES.Properties,
} as const;
export const PROPERTIES_PROMOTE_PACKAGES = [
  {
    id: 1,
    name: 'Promote 1',
    label: 'Promote for 1 week',
    arabic: 'Promote for 1 week',
    price: '400',
    productType: 101,
    zelNextCategory: ZEL_NEXT_CATEGORIES.Properties,
  },
  {
    id: 2,
    name: 'Promote 2',
    label: 'Promote for 2 week',
    arabic: 'Promote for 2 week',
    price: '700',
    productType: 102,
    zelNextCategory: ZEL_NEXT_CATEGORIES.Properties,
  },
  {
    id: 3,
    name: 'Promote 3',
    label: 'Promote for 1 month',
    arabic: 'Promote for 1 month',
    price: '1000',
    productType: 103,
    zelNextCategory: ZEL_NEXT_CATEGORIES.Properties,
  },
] as const;

export const MY_ADS_LISTING_NAMES_VALUES: readonly string[] = ['active', 'draft', 'archive'];

/** Options of the mortgage calculator: down payment in percent, years of the loan, and yearly interest rate. */
export const MORTGAGE_PERCENTAGES = [5, 10, 20, 30, 40, 50, 60, 70, 80].map((id) => ({ id, name: `${id}%` }));
export const MORTGAGE_YEARS = Array.from({ length: 26 }, (_, index) => {
  const id = index + 1;
  return { id, name: id === 1 ? '1 Year' : `${id} Years` };
});
export const DEFAULT_INTEREST_RATE = '7.53';
