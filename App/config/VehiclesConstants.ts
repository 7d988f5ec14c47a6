/** Constants of the vehicles back end. Some also apply to properties and rewards. */
import { SORT_FILTERS, type SortOption } from './FilterConstants';

export { NEXT_SHOWROOM_SUB_ID } from './CategoryConstants';

/**
 * Ids of the back ends other than the main site. An ad's `zelNextCategory` is one of them, or empty for the main site.
 */
export const ZEL_NEXT_CATEGORIES = { Vehicles: 'vehicles', Properties: 'properties', Rewards: 'rewards' } as const;
export const ZEL_NEXT_CATEGORIES_VALUES: readonly string[] = Object.values(ZEL_NEXT_CATEGORIES);

export const ZEL_NEXT_IMAGE_CONTAINER = { Profile: 'logos', Ad: 'ad-images-output' } as const;

/** Ids of the stored sizes of a car picture. Other back ends have other sizes, but all use 1 for the original. */
export enum IMAGE_STYLE_NAME {
  ORIGINAL = 1,
  SMALL_THUMBNAIL = 2,
  THUMBNAIL = 3,
  MEDIUM = 4,
  SEARCH_CARD = 5,
}

/** Width and height of each picture style in pixels. 0 stands for the original size. */
export const IMAGE_STYLE_SIZES = {
  [IMAGE_STYLE_NAME.ORIGINAL]: 0,
  [IMAGE_STYLE_NAME.SMALL_THUMBNAIL]: [160, 120],
  [IMAGE_STYLE_NAME.THUMBNAIL]: [440, 330],
  [IMAGE_STYLE_NAME.MEDIUM]: [900, 675],
  [IMAGE_STYLE_NAME.SEARCH_CARD]: [432, 300],
} as const satisfies Record<IMAGE_STYLE_NAME, 0 | readonly [number, number]>;

export const NEXT_AD_STATUS = {
  DRAFT: '-1',
  UNPUBLISHED: '0',
  PUBLISHED: '1',
  SOLD: '2',
  PAYMENT_PENDING: '3',
  REMOVE: '4',
  PENDING_APPROVAL: '5',
  APPROVED: '6',
  REJECTED: '7',
  NEED_CHANGES: '8',
} as const;

/** Ids of owner actions, in addition to those of the main site in `STATUS_ACTIONS_IDS`. */
export enum NEXT_STATUS_ACTIONS_IDS {
  PUBLISH = 14,
  UNPUBLISH = 15,
  PROMOTE = 16,
  UNPROMOTE = 17,
}

export enum NEXT_PRODUCT_TYPE {
  PUBLISH = 0,
  PROMOTE_1W = 1,
  /** Two weeks, including the virtual studio. */
  PROMOTE_2W_WITH_VS = 2,
  PROMOTE_1M = 3,
}

/** The packages for cars, with prices in QAR. Their labels are in English for all users. */
export const NEXT_PUBLISH_PACKAGES = [
  {
    id: 0,
    name: 'Publish 1',
    label: 'Pay to Publish',
    arabic: 'Pay to Publish',
    price: '59',
    productType: NEXT_PRODUCT_TYPE.PUBLISH,
    zelNextCategory: ZEL_NEXT_CATEGORIES.Vehicles,
  },
] as const;
export const NEXT_PROMOTE_PACKAGES = [
  {
    id: 1,
    name: 'Promote 1',
    label: 'Promote for 1 week',
    arabic: 'Promote for 1 week',
    price: '200',
    productType: NEXT_PRODUCT_TYPE.PROMOTE_1W,
    zelNextCategory: ZEL_NEXT_CATEGORIES.Vehicles,
  },
  {
    id: 2,
    name: 'Promote 2',
    label: 'Promote for 2 week',
    arabic: 'Promote for 2 week',
    price: '300',
    productType: NEXT_PRODUCT_TYPE.PROMOTE_2W_WITH_VS,
    zelNextCategory: ZEL_NEXT_CATEGORIES.Vehicles,
  },
  {
    id: 3,
    name: 'Promote 3',
    label: 'Promote for 1 month',
    arabic: 'Promote for 1 month',
    price: '500',
    productType: NEXT_PRODUCT_TYPE.PROMOTE_1M,
    zelNextCategory: ZEL_NEXT_CATEGORIES.Vehicles,
  },
] as const;

/** Values of the search parameter `sort_by`. */
export const SORT_TYPE = {
  DEFAULT: 'default',
  BEST_ASC: 'best_asc',
  PRICE_ASC: 'price_asc',
  PRICE_DESC: 'price_desc',
  YEAR_ASC: 'yearId_asc',
  YEAR_DESC: 'yearId_desc',
  MILEAGE_ASC: 'milage_asc',
  MILEAGE_DESC: 'milage_desc',
  CREATED_DATE_ASC: 'createdDate_asc',
  CREATED_DATE_DESC: 'createdDate_desc',
  UPDATED_DATE_DESC: 'updatedAt_desc',
  UPDATED_DATE_ASC: 'updatedAt_asc',
  MODIFIED_DATE_DESC: 'modifiedDate_desc',
  MODIFIED_DATE_ASC: 'modifiedDate_asc',
} as const;

/**
 * Maps search parameters of the main site to their names on the vehicles and properties back ends. If both sort
 * parameters are set, `createsort` takes precedence.
 */
export const SEARCH_PARAMS_TO_CHANGE = { pricesort: 'sort_by', createsort: 'sort_by', page: 'cur_page' } as const;

export const ZEL_NEXT_SORT_API_PARAM = {
  lowToHighPrice: SORT_TYPE.PRICE_ASC,
  highToLowPrice: SORT_TYPE.PRICE_DESC,
  desc: SORT_TYPE.CREATED_DATE_DESC,
} as const;

export const DEFAULT_SORT_NEXT: SortOption = { key: 6, Name: 'default' };
export const SORT_NEXT_FILTERS: readonly SortOption[] = [DEFAULT_SORT_NEXT, ...SORT_FILTERS];

/** Form fields that are sent as null if they are empty. Other empty fields are left out. */
export const MUST_SET_BASIC_FIELD_KEYS = ['priceFrequency', 'isBrandNew', 'trimId'] as const;
export const MUST_SET_ADDITIONAL_FIELD_KEYS = [
  'isComputerChecked',
  'underWarranty',
  'serviceHistoryId',
  'doorId',
  'seatsId',
  'colorId',
  'insideColorId',
  'seatTypeId',
  'fuelTypeId',
  'gearTypeId',
  'wheelDriveId',
  'cylinderId',
  'engineSize',
  'importedId',
] as const;
export const MUST_SET_SELLER_FIELD_KEYS = [
  'contactMobile_2',
  'contactMobile_3',
  'contactWhatsapp_1',
  'contactWhatsapp_2',
  'contactWhatsapp_3',
] as const;

/** Search parameters that are sent even if they are false or empty. */
export const MUST_SET_FILTER_KEYS: readonly string[] = ['isBrandNew', 'isUsedCar'];

/** Fields that are locked while a user edits a car ad for which the back end has set `isBasic`. */
export const TO_BE_RESTRICTED_FIELDS = ['makeId', 'modelId', 'trimId', 'yearId'] as const;

export const BRAND_NEW_ENABLED_YEARS = { YEAR_2025: '52', YEAR_2024: '1', YEAR_2023: '2' } as const;

export const KEY_NAME_TO_LABEL = {
  vehicleMake: 'Make',
  vehicleModel: 'Model',
  vehicleTrim: 'Trim',
  year: 'Year',
  milage: 'Mileage',
  color: 'Color',
  cylinder: 'Cylinder',
  seat: 'Seat',
  door: 'Number of Doors',
  gearType: 'Gear Type',
  seatType: 'Seat Type',
  bodyType: 'Body Type',
  imported: 'Imported',
  insuranceType: 'Insurance Type',
  insideColor: 'Inside Color',
  serviceHistory: 'Service History',
  engineSize: 'Engine Size',
  fuelType: 'Fuel Type',
  insurance: 'Insurance',
  wheelDrive: 'Wheel drive',
} as const;

/** Values of `fileType` for uploads: a picture, or a document such as an inspection report. */
export enum UPLOAD_FILE_TYPE {
  IMAGE = 1,
  FILE = 2,
}

/** Options for the month in which a warranty ends. */
export const MONTHS = [
  { id: 1, name: 'January', translation: { en: 'January', ar: 'يناير' } },
  { id: 2, name: 'February', translation: { en: 'February', ar: 'فبراير' } },
  { id: 3, name: 'March', translation: { en: 'March', ar: 'مارس' } },
  { id: 4, name: 'April', translation: { en: 'April', ar: 'أبريل' } },
  { id: 5, name: 'May', translation: { en: 'May', ar: 'مايو' } },
  { id: 6, name: 'June', translation: { en: 'June', ar: 'يونيو' } },
  { id: 7, name: 'July', translation: { en: 'July', ar: 'يوليو' } },
  { id: 8, name: 'August', translation: { en: 'August', ar: 'أغسطس' } },
  { id: 9, name: 'September', translation: { en: 'September', ar: 'سبتمبر' } },
  { id: 10, name: 'October', translation: { en: 'October', ar: 'أكتوبر' } },
  { id: 11, name: 'November', translation: { en: 'November', ar: 'نوفمبر' } },
  { id: 12, name: 'December', translation: { en: 'December', ar: 'ديسمبر' } },
] as const;

/** A warranty can end in the current year or up to this many years later. See `generateWarrantyYears`. */
export const NUMBER_OF_YEARS = 10;
